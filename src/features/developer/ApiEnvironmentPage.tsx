import { SubmitButton } from '@/ui/controls/buttons';
import { ChoiceRows } from '@/ui/controls/ChoiceRows';
import { PageView } from '@/ui/page/PageView';
import { useApiEnvironmentPage } from './useApiEnvironmentPage';

/** For testers: chooses the servers that the app uses. */
export function ApiEnvironmentPage() {
  const { environmentList, selectedEnvironment, changeServer, confirm } = useApiEnvironmentPage();
  return (
    <PageView footer={<SubmitButton title="确定" onPress={confirm} />}>
      <ChoiceRows
        rows={environmentList}
        getTitle={({ title }) => title}
        isSelected={({ key }) => key === selectedEnvironment?.key}
        onSelect={changeServer}
      />
    </PageView>
  );
}
