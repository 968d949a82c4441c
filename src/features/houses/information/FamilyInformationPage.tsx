import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { i18nt } from '@/core/i18n';
import { openCounted } from '@/core/navigation/openCounted';
import { useParams } from '@/core/navigation/params';
import { toRecord } from '@/core/values/json';
import { HouseDeletedView } from '@/domain/house/current/houseStates';
import type { HouseToEdit } from '@/domain/house/editing/saveHouse';
import { checkShouldShowNMI } from '@/domain/house/model/nmi';
import type { HousePermissionInfo } from '@/domain/house/model/permissions';
import type { HouseDetailInfo, HouseId } from '@/domain/house/model/records';
import { useChoiceName } from '@/domain/places/useChoiceName';
import { success } from '@/store/effects';
import { useAnswer } from '@/store/useAnswer';
import { MenuCellView, type MenuCellViewProps } from '@/ui/controls/cells';
import { AnswerPage } from '@/ui/page/AnswerPage';
import { RowsCard } from '@/ui/page/Card';
import { PriceRow } from './PriceRow';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** The house need not be the current one, so its rights are passed along. */
    FamilyInformationPage: {
      houseId: HouseId | null;
      permission: HousePermissionInfo | null;
      /** Changed after each edit, so that the page does not show old data. */
      revision?: number;
    };
  }
}

/** Details of a house. Users who may edit it can open each of them. */
export function FamilyInformationPage() {
  const { houseId, permission, revision } = useParams('FamilyInformationPage');
  const answer = useAnswer(houseId === null ? null : `${houseId} ${revision}`, async (ask) => {
    const house = await ask(EffectActions.REQUEST_HOUSE_DETAIL_INFO, { houseId: houseId as HouseId });
    const isGone = house?.isSuccess === false && toRecord(house.data)['isDeleted'];
    return isGone ? success(null) : house;
  });
  return (
    <AnswerPage answer={answer}>
      {(detail) =>
        detail ? (
          <Facts detail={detail} houseId={houseId as HouseId} permission={permission} />
        ) : (
          <HouseDeletedView />
        )
      }
    </AnswerPage>
  );
}

type FactsProps = Omit<HouseToEdit, 'originData'> & { detail: HouseDetailInfo };

function Facts({ detail, houseId, permission }: FactsProps) {
  const { timezone, priceInfo, originData } = detail;
  const zoneName = useChoiceName(EffectActions.REQUEST_TIME_ZONE_LIST, timezone);
  const currencyName = useChoiceName(EffectActions.REQUEST_CURRENCY_LIST, priceInfo.currency);
  const price = priceInfo.price && [priceInfo.price, currencyName ?? priceInfo.currency].join(' ').trim();

  const house: HouseToEdit = { houseId, permission, originData };
  const canEdit = permission?.isEditHouseEnable;
  const edit = (open: () => void) => (canEdit ? open : undefined);
  return (
    <>
      <RowsCard>
        <Fact
          leftTitle={i18nt('ah_house_name')}
          rightValue={detail.name}
          onPress={edit(openCounted('EditHouseNamePage', EventNameType.MINE_INFO_HONAME_TEXT, house))}
        />
        <Fact
          leftTitle={i18nt('ah_house_address')}
          rightValue={detail.address}
          onPress={edit(openCounted('EditHouseAddressPage', EventNameType.MINE_INFO_HORESS_TEXT, house))}
        />
        <Fact
          leftTitle={i18nt('ah_house_time_zone')}
          rightValue={zoneName ?? timezone}
          onPress={edit(openCounted('TimezoneListPage', undefined, house))}
        />
        {/* Without the right to edit, this row and the NMI would lead nowhere and say nothing. */}
        {canEdit && (
          <MenuCellView
            leftTitle={i18nt('ah_house_powered_grid')}
            onPress={openCounted('PickPowerSupplyModePage', EventNameType.MINE_INFO_INFOR_TEXT, house)}
          />
        )}
        <PriceRow
          price={price}
          onPress={edit(openCounted('ElectricityPricePage', EventNameType.MINE_INFO_REVENUE_TEXT, house))}
        />
        {canEdit && checkShouldShowNMI(detail.region.nationId) && (
          <MenuCellView
            leftTitle={i18nt('nmi_19')}
            onPress={openCounted('EditNmiPage', EventNameType.MINE_INFO_NMI_TEXT, house)}
          />
        )}
      </RowsCard>
      <RowsCard>
        <Fact leftTitle={i18nt('ah_house_create_date')} rightValue={detail.createdDate} />
        <Fact leftTitle={i18nt('ah_house_creator')} rightValue={detail.createdBy} />
      </RowsCard>
    </>
  );
}

const Fact = (row: MenuCellViewProps) => <MenuCellView {...row} rightHint={AppConfig.NO_DATA_SHOW} />;
