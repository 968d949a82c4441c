/*
 * Shows buttons, fields, choices, rows and pickers, each section with its own local state, so that
 * they can be tried by hand. Nothing entered here is saved. Most sections pass values down and
 * take changes back through callbacks. The pickers differ: they are mounted closed over to refs,
 * opened by calling a method on the handle, and most of them write their result to one shared
 * text.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PeriodType } from '@/config/enums';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import {
  type MicroStorageModalHandle,
  MicroStorageModalType,
  MicroStorageModalView,
} from '@/domain/micro-storage/MicroStorageModalView';
import { type ButtonPreset, CancelButton, SubmitButton, TouchableIconFont } from '@/ui/controls/buttons';
import { MenuCellView } from '@/ui/controls/cells';
import { OptionBoxes } from '@/ui/controls/OptionBoxes';
import { Slider } from '@/ui/controls/Slider';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Switcher } from '@/ui/controls/Switcher';
import { type DatePickerHandle, DatePickerModalView } from '@/ui/dates/DatePickerModalView';
import { DatePickerType } from '@/ui/dates/datePickerRules';
import { PeriodBar } from '@/ui/dates/PeriodBar';
import { useDateBar } from '@/ui/dates/useDateBar';
import { SectionTextInput } from '@/ui/forms/SectionTextInput';
import { SelectField } from '@/ui/forms/SelectField';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { Icon } from '@/ui/icons/Icon';
import { type ListPickerHandle, ListPickerModalView } from '@/ui/overlays/ListPickerModalView';
import {
  measureControl,
  type Operation,
  type OperationPopHandle,
  OperationPopView,
} from '@/ui/overlays/OperationPopView';
import { RowsCard, SectionTitle } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { Part } from './Part';

// Components for choices and texts.

const BUTTONS: ButtonPreset[] = ['primary', 'secondary', 'danger', 'text', 'textQuiet', 'textDanger'];

/**
 * Pairs each preset with its disabled form. Both share the width of the row equally, which makes
 * differences in size or colour easy to see. The type of BUTTONS rejects an unknown preset but
 * does not notice a missing one.
 */
export const Buttons = () => (
  <Part title="Buttons">
    {BUTTONS.map((preset) => (
      <View key={preset} style={styles.row}>
        <SubmitButton title={preset} preset={preset} style={styles.share} />
        <SubmitButton title="disabled" preset={preset} enable={false} style={styles.share} />
      </View>
    ))}
    <SubmitButton title="With a sign" icon="saoma" />
    <CancelButton title="CancelButton" />
    <View style={styles.row}>
      <TouchableIconFont name="search" label="Search" />
      <TouchableIconFont name="meanu-dot" label="More" />
      <TouchableIconFont name="shanchu" label="Delete" disabled />
    </View>
  </Part>
);

export function Inputs() {
  // Shared by the editable fields, so typing in one shows the same text in the others, hidden in
  // the password field.
  const [text, setText] = useState('demo@example.com');
  // The field "Empty" has a fixed empty value: typing there changes the shared text, while the
  // field itself stays empty. The second SelectField gets no value, to show how it looks before a
  // choice.
  return (
    <Part title="Inputs">
      <SectionTextInput title="Home Name" value={text} onChangeText={setText} />
      <SelectField title="Location" value="Germany/Bavaria/Munich" isLeadingOn onPress={() => {}} />
      <SelectField title="Currency" onPress={() => {}} />
      <SubTextInput value={text} onChangeText={setText} placeholder="E-mail" />
      <SubTextInput value={text} onChangeText={setText} placeholder="Password" secureTextEntry />
      <SubTextInput
        value={text}
        onChangeText={setText}
        placeholder="Refused"
        errorText="This is not an address."
      />
      <SubTextInput value="" onChangeText={setText} placeholder="Empty" />
      <SubTextInput value={text} onChangeText={setText} placeholder="Locked" editable={false} />
      <SubTextInput
        value={text}
        onChangeText={setText}
        placeholder="Search"
        preset="search"
        LeftComponent={<Icon name="search" size={18} />}
      />
    </Part>
  );
}

/**
 * Title and value are the same word, so the state below can be compared with either.
 */
const COLOURS = ['Red', 'Green', 'Blue'].map((title) => ({ title, value: title }));

export function Choices() {
  // Must equal one of the values in COLOURS, or no box is selected at the start.
  const [colour, setColour] = useState('Green');
  const [step, setStep] = useState(1);
  const [percent, setPercent] = useState(60);
  // The first slider has few steps and shows marks, the second runs to 100 without them. Each has
  // its own state, so moving one leaves the other alone.
  return (
    <Part title="Choices">
      <OptionBoxes
        label="Colour"
        options={COLOURS}
        isSelected={(value) => value === colour}
        onSelect={setColour}
      />
      <Slider label="Step" value={step} max={4} hasMarks onChange={setStep} />
      <Slider label="Percent" value={percent} max={100} onChange={setPercent} />
    </Part>
  );
}

export function Rows() {
  // Belongs to the switch in the last row. The other rows are fixed, and their empty handlers are
  // there to show them in their pressable form.
  const [isOn, setOn] = useState(true);
  // Uses RowsCard with a title of its own instead of Part, because the title here also carries a
  // text on its right.
  return (
    <>
      <SectionTitle right={<SubText preset="note">€ 4.82</SubText>}>Rows</SectionTitle>
      <RowsCard>
        <MenuCellView leftTitle="Plain" rightValue="Value" />
        <MenuCellView leftTitle="Opens something" leftIcon="login-zhanghu" onPress={() => {}} isNew />
        <MenuCellView leftTitle="Must be chosen" isMandatory rightHint="Please choose" onPress={() => {}} />
        <MenuCellView
          leftTitle="A long title that needs more than one line to be read"
          rightValue="A long value that needs more than one line as well"
          onPress={() => {}}
        />
        <MenuCellView
          leftTitle="Switch"
          rightView={<Switcher label="Switch" on={isOn} onPress={() => setOn(!isOn)} />}
        />
      </RowsCard>
    </>
  );
}

/**
 * With "satisfies" the entries are checked as operations but keep their exact types. The key is
 * what the menu reports back when an entry is pressed.
 */
const MENU = [
  { key: 'edit', title: 'edit', icon: 'bianji2' },
  { key: 'delete', title: 'delete', icon: 'shanchu', titleColor: 'status_error' },
] satisfies Operation[];

/**
 * Passes all period types, so the bar offers each of them.
 */
const PERIODS = Object.values(PeriodType);

export function Pickers() {
  const { bar } = useDateBar({ timezone: 'Europe/Berlin', periodList: PERIODS });
  // Receives the result of the date picker, the list and the menu. It starts empty, which lets the
  // text below show its placeholder. The notice reports nothing here.
  const [choice, setChoice] = useState('');
  // These handles are null until the pickers further down are mounted, hence the optional calls: a
  // press before that does nothing.
  const dates = useRef<DatePickerHandle>(null);
  const list = useRef<ListPickerHandle>(null);
  const menu = useRef<OperationPopHandle>(null);
  const notice = useRef<MicroStorageModalHandle>(null);
  // Gives one button per mode. The name becomes the button's title and the picker's, and the value
  // is what showPicker receives.
  const modes = Object.entries(DatePickerType);
  // The menu opens inside the callback of measureControl, since it needs the frame of the pressed
  // control to be placed. The date result is turned into JSON to be shown as text. In the list,
  // selectedIndex is fixed at 1, so "Album" stays the marked entry even after "Camera" was
  // pressed.
  return (
    <Part title="Pickers">
      <PeriodBar {...bar} totalDateText="2019 - 2027" />
      <View style={styles.row}>
        {modes.map(([name, mode]) => (
          <SubmitButton
            key={name}
            title={name}
            preset="secondary"
            onPress={() => dates.current?.showPicker({ mode, title: name })}
          />
        ))}
        <SubmitButton title="List" preset="secondary" onPress={() => list.current?.showPicker()} />
        <SubTouchableOpacity
          aria-label="Menu at a control"
          onPress={(event) => measureControl(event, (frame) => menu.current?.showOperation(frame, MENU))}
          style={styles.control}
        >
          <Icon name="meanu-dot" />
        </SubTouchableOpacity>
        <SubmitButton
          title="Notice"
          preset="secondary"
          onPress={() => notice.current?.show(MicroStorageModalType.HEATING_TIPS, 'Heating')}
        />
      </View>
      <SubText testID="choice" shouldShowPlaceholder>
        {choice}
      </SubText>
      <DatePickerModalView ref={dates} onConfirmPress={(result) => setChoice(JSON.stringify(result))} />
      <ListPickerModalView
        ref={list}
        data={['Camera', 'Album']}
        getItemContent={(name) => name}
        selectedIndex={1}
        onItemPress={(name) => setChoice(name)}
      />
      <OperationPopView ref={menu} onPress={({ key }) => setChoice(key)} />
      <MicroStorageModalView ref={notice} />
    </Part>
  );
}

/**
 * The control has a minimum size in both directions, so that a small icon still offers a full
 * touch area. Rows wrap, because the picker buttons may not fit on one line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  share: { flex: 1 },
  control: { minWidth: TOUCH_SIZE, minHeight: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
});
