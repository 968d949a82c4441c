import type { ReactNode } from 'react';
import { CommonHeaderView } from '../../../ui/CommonHeaderView';
import { PageView } from '../../../ui/PageView';
import { SubText } from '../../../ui/SubText';

export interface GuestPageViewProps {
  title: string;
  footer?: ReactNode;
  children: ReactNode;
}

/** One step of registration or recovery: what it asks for stands first and largest. */
export const GuestPageView = ({ title, footer, children }: GuestPageViewProps) => (
  <PageView header={<CommonHeaderView />} footer={footer}>
    <SubText preset="display" role="heading">
      {title}
    </SubText>
    {children}
  </PageView>
);
