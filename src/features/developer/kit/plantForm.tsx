import { useState } from 'react';
import { i18nt } from '@/core/i18n';
import { SubmitButton } from '@/ui/controls/buttons';
import { ExplainButton } from '@/ui/forms/ExplainButton';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import { SelectField } from '@/ui/forms/SelectField';
import { SubText } from '@/ui/text/SubText';
import { validatePlantForm } from '../plant-form/checks';
import { getMaxLength, type PlantFormField, plantFormRows } from '../plant-form/fields';
import { getGroupFields } from '../plant-form/groups';
import { changePlantForm, formatPlantField, startNewPlant } from '../plant-form/values';
import { Part } from './Part';

/** The form for a whole house, which no screen uses yet. */
export function PlantForm() {
  const [values, setValues] = useState(startNewPlant);
  const [isFolded, setFolded] = useState(true);
  const { code, field } = validatePlantForm(values);
  const shape = { nationId: values.region?.[0]?.id, gridType: values.gridInterconnectionType, isFolded };
  const draw = (name: PlantFormField) => {
    const row = plantFormRows[name];
    if (!row) return null;
    const { title, titleUnit = '', perUnit, tip, input, keyboard, placeholder = '' } = row;
    const unit = perUnit === undefined ? titleUnit : `(${values.currency ?? '--'}${perUnit})`;
    const value = formatPlantField(name, values) ?? '';
    const common = {
      title: i18nt(title) + unit,
      besideTitle: tip && <ExplainButton title={i18nt(title)} text={i18nt(tip)} />,
      placeholder: i18nt(placeholder),
      value,
    };
    return input === 'typed' ? (
      <SectionTextInput
        key={name}
        {...common}
        inputMode={keyboard === 'number' ? 'decimal' : keyboard === 'phone' ? 'tel' : undefined}
        maxLength={getMaxLength(name)}
        onChangeText={(text) => setValues(changePlantForm(values, { [name]: text }))}
      />
    ) : (
      <SelectField key={name} {...common} />
    );
  };
  return (
    <Part title="Plant form">
      {(['basic', 'system', 'income', 'owner'] as const).flatMap((group) =>
        getGroupFields(group, shape).map(draw),
      )}
      <SubText preset="note">{`${code} ${field ?? ''}`}</SubText>
      <SubmitButton
        preset="secondary"
        title={isFolded ? 'Unfold' : 'Fold'}
        onPress={() => setFolded(!isFolded)}
      />
    </Part>
  );
}
