import type { ReactNode } from 'react';
import { useKeyboard } from '@/ui/forms/useKeyboard';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';

export interface GuestPageViewProps {
  title: string;
  footer?: ReactNode;
  /** Shown below the footer. Hidden while people type, to leave space for the form. */
  otherWay?: ReactNode;
  children: ReactNode;
}

/** One step of the registration or password recovery, with its question on top. */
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
