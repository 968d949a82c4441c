import { i18nt } from '@/core/i18n';
import { parserMicroStoragePhaseType } from '../model/phases';
import { MeterCtType } from './model';

/** A meter with one transformer cannot measure a single phase. */
export const parseMeterPhaseTitleIsUnavailable = (ctKey: string, phaseType: unknown): boolean =>
  ctKey === MeterCtType.CT1.key && (phaseType === 1 || phaseType === 2 || phaseType === 3);

export function parseMeterPhaseTitleWithType(ctKey: string, phaseType: unknown): string {
  if (ctKey === MeterCtType.CT3.key) return i18nt(parserMicroStoragePhaseType(phaseType).title);
  if (ctKey !== MeterCtType.CT1.key) return '';
  return i18nt(parseMeterPhaseTitleIsUnavailable(ctKey, phaseType) ? 'meter_config_25' : 'meter_config_24');
}
