import type { ReactNode } from 'react';
import { useKeyboard } from '../../../ui/forms/useKeyboard';
import { CommonHeaderView } from '../../../ui/page/CommonHeaderView';
import { PageView } from '../../../ui/page/PageView';
import { SubText } from '../../../ui/text/SubText';

export interface GuestPageViewProps {
  title: string;
  footer?: ReactNode;
  /** Stands below the footer, and leaves its room to the form while people type. */
  otherWay?: ReactNode;
  children: ReactNode;
}

/** One step of registration or recovery: what it asks for stands first and largest. */
export function GuestPageView({ title, footer, otherWay, children }: GuestPageViewProps) {
  const { isKeyboardShow } = useKeyboard();
  return (
    <PageView
      header={<CommonHeaderView />}
      footer={
        footer && (
          <>
            {footer}
            {!isKeyboardShow && otherWay}
          </>
        )
      }
    >
      <SubText preset="display" role="heading">
        {title}
      </SubText>
      {children}
    </PageView>
  );
}
