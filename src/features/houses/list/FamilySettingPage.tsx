import { i18nt } from '@/core/i18n';
import { SubmitButton } from '@/ui/controls/buttons';
import { AnswerPage } from '@/ui/page/AnswerPage';
import { useAssets } from '@/ui/pictures/assets';
import { NoCardView } from '@/ui/states/NoCardView';
import { FamilyListView } from './FamilyListView';
import { useFamilySettingPage } from './useFamilySettingPage';

/** All houses of the user: choose the current one, edit, remove and add. */
export function FamilySettingPage() {
  const { answer, houseList, isCurrent, choose, openInformation, remove, add } = useFamilySettingPage();
  const { noFamilyContentHouse } = useAssets();
  return (
    <AnswerPage
      answer={answer}
      footer={<SubmitButton icon="tianjiablack" title={i18nt('menu_house_list0')} onPress={add} />}
    >
      {() =>
        houseList.length ? (
          houseList.map((house) => (
            <FamilyListView
              key={house.houseId}
              item={house}
              isCurrent={isCurrent(house)}
              onPressHourse={() => choose(house)}
              onPressIcon={() => openInformation(house)}
              onPressDelete={() => remove(house)}
            />
          ))
        ) : (
          <NoCardView image={noFamilyContentHouse} tips={i18nt('start_create_my_family')} />
        )
      }
    </AnswerPage>
  );
}
