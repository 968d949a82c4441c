import { act, renderHook } from '@testing-library/react-native';
import { HouseMemberRoleType } from '@/domain/house/model/roles';
import { useAddFamilyMemberPage } from './useAddFamilyMemberPage';

const mockParams = { houseId: '1003', memberKey: 0, roleType: HouseMemberRoleType.MEMBER, existIds: [] };
const mockChooseRole = jest.fn((_choice: object) => () => null);
let mockFound: object[];
jest.mock('@/core/navigation/params', () => ({ useParams: () => mockParams }));
jest.mock('@/store/hooks', () => ({
  useAsk: () => async () => ({ isSuccess: true, data: mockFound }),
  useAppDispatch: () => (run: () => unknown) => run(),
}));
jest.mock('./oneRole', () => ({ chooseRole: (choice: object) => mockChooseRole(choice) }));

test('the present role is known however the service writes its id; otherwise the other homes tell it', async () => {
  for (const [roleId, present] of [
    [10, HouseMemberRoleType.ADMIN],
    ['10', HouseMemberRoleType.ADMIN],
    [77, null],
    [null, null],
  ]) {
    const emil = { id: '20003', name: 'Emil', entityId: '70001', roleId };
    mockFound = [emil];
    const { result } = renderHook(useAddFamilyMemberPage);
    act(() => result.current.setKeyword('emil'));
    await act(() => result.current.search());
    await act(() => result.current.add(emil as never));
    expect(mockChooseRole).toHaveBeenLastCalledWith(expect.objectContaining({ entityId: '70001', present }));
  }
});
