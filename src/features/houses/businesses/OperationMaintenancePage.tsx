import { Fragment } from 'react';
import { i18nt } from '@/core/i18n';
import { CurrentHouseView } from '@/domain/house/current/CurrentHouseView';
import type { HouseId } from '@/domain/house/model/records';
import { AnswerPage } from '@/ui/page/AnswerPage';
import { AddOperationBusinessView, HeaderBarView, OperationView } from './cards';
import { getGroups, useOperationMaintenancePage } from './useOperationMaintenancePage';

/** Businesses that maintain the current house. */
export const OperationMaintenancePage = () => (
  <CurrentHouseView>{(houseId) => <Businesses houseId={houseId} />}</CurrentHouseView>
);

function Businesses({ houseId }: { houseId: HouseId }) {
  const page = useOperationMaintenancePage(houseId);
  return (
    <AnswerPage answer={page.answer}>
      {(lists) =>
        getGroups(lists).map((group) => {
          const { type, cards } = group;
          const isOpen = page.isOpen(group);
          const add = page.add(group);
          return (
            <Fragment key={type.key}>
              <HeaderBarView
                title={i18nt(type.title)}
                folded={!isOpen}
                onFoldPress={() => page.toggle(group)}
                onAddPress={add}
              />
              {isOpen && !cards.length && <AddOperationBusinessView businessType={type} onAddPress={add} />}
              {isOpen &&
                cards.map((card) => (
                  <OperationView
                    key={card.id}
                    title={card.name}
                    avatar={card.logo}
                    authDeviceEnable={page.canAuthorize}
                    deviceAuthed={card.isDeviceAuthed}
                    modifyDate={card.createDate}
                    deleteEnable={page.canEdit && card.isDeleteEnable}
                    onDeletePress={() => page.remove(card)}
                    onAuthDevicePress={() => page.toggleAccess(card)}
                  />
                ))}
            </Fragment>
          );
        })
      }
    </AnswerPage>
  );
}
