import { type Ref, useImperativeHandle, useRef } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import {
  type ControlFrame,
  type Operation,
  type OperationPopHandle,
  OperationPopView,
} from '@/ui/overlays/OperationPopView';

export const PopOperationType = { EDIT: 1, DELETE: 2, CANCEL_SHARE: 3 } as const;

export interface ShareOperationEntry extends Operation {
  type: (typeof PopOperationType)[keyof typeof PopOperationType];
  /** Question to confirm first. */
  warning?: { message: TextKey; confirm: TextKey };
}

const EDIT: ShareOperationEntry = {
  key: 'edit',
  type: PopOperationType.EDIT,
  title: 'member_edit',
  icon: 'bianji4',
};
export const MEMBER_OPERATIONS: ShareOperationEntry[] = [
  EDIT,
  {
    key: 'delete',
    type: PopOperationType.DELETE,
    title: 'member_delete',
    icon: 'shanchu21',
    titleColor: 'status_error',
    warning: { message: 'member_delete_tips', confirm: 'delete' },
  },
];
export const BUSINESS_OPERATIONS: ShareOperationEntry[] = [
  EDIT,
  {
    key: 'cancelShare',
    type: PopOperationType.CANCEL_SHARE,
    title: 'share_business_data4',
    icon: 'quxiaogongxiang',
    titleColor: 'status_error',
    warning: { message: 'share_business_data5', confirm: 'sure' },
  },
];

export interface ShareOptionsHandle {
  /** Opens the menu next to the control that was tapped. */
  showOptions(frame: ControlFrame): void;
}
export interface EditShareInfoModalViewProps {
  ref?: Ref<ShareOptionsHandle>;
  operationList: ShareOperationEntry[];
  /** Called after the choice, and after the confirmation if there is one. */
  onOperationPress(entry: ShareOperationEntry): void;
}

/** Menu for a member or business. */
export function EditShareInfoModalView({
  ref,
  operationList,
  onOperationPress,
}: EditShareInfoModalViewProps) {
  const menu = useRef<OperationPopHandle<ShareOperationEntry>>(null);
  useImperativeHandle(ref, () => ({
    showOptions: (frame) => menu.current?.showOperation(frame, operationList),
  }));
  const press = async (entry: ShareOperationEntry) => {
    const { title, warning } = entry;
    const isConfirmed =
      !warning ||
      (await HudUtil.ask({
        title: i18nt(title),
        message: i18nt(warning.message),
        confirmText: i18nt(warning.confirm),
        isDanger: true,
      }));
    if (isConfirmed) onOperationPress(entry);
  };
  return <OperationPopView ref={menu} onPress={press} />;
}
