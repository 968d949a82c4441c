import { i18nt } from '@/core/i18n';
import { FormPage } from '@/ui/forms/FormPage';
import { Card } from '@/ui/page/Card';
import { AdjustNumberBar } from './AdjustNumberBar';
import { ModuleInfoFormView } from './ModuleInfoFormView';
import { ModuleView } from './ModuleView';
import { MAX_AZIMUTH, MAX_TILT, useEditModulePage } from './useEditModulePage';

/** Adds a group of modules, or changes the angles of an existing one. */
export function SystemLayoutEditModulePage() {
  const form = useEditModulePage();
  const { row, column, installDirection, dig, azimuth } = form.config;
  return (
    <FormPage canSubmit={form.canSave} onSubmit={form.save}>
      <ModuleView direction={installDirection} azimuth={azimuth} />
      {form.isNew && (
        <ModuleInfoFormView
          rowCount={row}
          columnCount={column}
          direction={installDirection}
          onRowChange={form.changeRow}
          onColumnChange={form.changeColumn}
          onDirectionChange={form.changeDirection}
        />
      )}
      <Card>
        <AdjustNumberBar
          title={i18nt('plant_form_tips_title_4')}
          value={dig}
          max={MAX_TILT}
          onValueChange={form.changeTilt}
        />
      </Card>
      <Card>
        <AdjustNumberBar
          title={i18nt('plant_form_tips_title_3')}
          value={azimuth}
          max={MAX_AZIMUTH}
          onValueChange={form.changeAzimuth}
        />
      </Card>
    </FormPage>
  );
}
