import { i18nt } from '@/core/i18n';
import type { DirectionKey } from '@/domain/panel-layout/model';
import { OptionBoxes } from '@/ui/controls/OptionBoxes';
import { Field } from '@/ui/forms/Field';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';

interface ModuleInfoFormViewProps {
  /** 0 shows an empty field. */
  rowCount: number;
  columnCount: number;
  direction: DirectionKey;
  onRowChange(text: string): void;
  onColumnChange(text: string): void;
  onDirectionChange(key: DirectionKey): void;
}

/** The size of a new group, and which way its modules are mounted. */
export const ModuleInfoFormView = ({
  rowCount,
  columnCount,
  direction,
  onRowChange,
  onColumnChange,
  onDirectionChange,
}: ModuleInfoFormViewProps) => (
  <>
    <SectionTextInput
      title={i18nt('row_count')}
      placeholder={i18nt('input_row_count')}
      value={rowCount ? String(rowCount) : ''}
      keyboardType="number-pad"
      onChangeText={onRowChange}
    />
    <SectionTextInput
      title={i18nt('column_count')}
      placeholder={i18nt('input_column_count')}
      value={columnCount ? String(columnCount) : ''}
      keyboardType="number-pad"
      onChangeText={onColumnChange}
    />
    <Field title={i18nt('module_direction')}>
      <OptionBoxes<DirectionKey>
        isOnPage
        label={i18nt('module_direction')}
        options={[
          { value: 'VERTICAL', title: i18nt('own_module_upright'), icon: 'direction-longitudinal' },
          { value: 'HORIZONTAL', title: i18nt('own_module_lying'), icon: 'direction-cross' },
        ]}
        isSelected={(key) => key === direction}
        onSelect={onDirectionChange}
      />
    </Field>
  </>
);
