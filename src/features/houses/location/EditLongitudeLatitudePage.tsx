import { useState } from 'react';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { returnResult } from '@/core/navigation/results';
import type { Position } from '@/domain/places/model';
import { SubmitButton } from '@/ui/controls/buttons';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';
import { HouseMap } from './HouseMap';
import { LongitudeLatitudeBar } from './LongitudeLatitudeBar';

declare module '@/core/navigation/params' {
  interface RouteParams {
    EditLongitudeLatitudePage: { position: Position | null; isInChina: boolean };
  }
}
declare module '@/core/navigation/results' {
  interface RouteResults {
    /** Null if people have not moved the house. */
    position: Position | null;
  }
}

/** Sets the exact position of a house. The address stays unchanged. */
export function EditLongitudeLatitudePage() {
  const { position, isInChina } = useParams('EditLongitudeLatitudePage');
  const [moved, setMoved] = useState<Position | null>(null);
  const chosen = moved ?? position;
  const choose = ({ latitude, longitude }: Position) => setMoved({ latitude, longitude });
  const confirm = () => returnResult('position', moved, 'EditNmiPage');
  return (
    <PageView isScrolling={false} footer={<SubmitButton title={i18nt('sure')} onPress={confirm} />}>
      <SubText preset="note">{i18nt('nmi_13')}</SubText>
      <HouseMap position={chosen} isInChina={isInChina} onMove={choose} onLocate={choose} />
      <LongitudeLatitudeBar position={chosen} />
    </PageView>
  );
}
