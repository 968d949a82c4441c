import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FontStandardType, PeriodType, QuickRefreshState } from '../../../config/enums';
import {
  awscComponentRef,
  DialogHelper,
  devicePasswordDialogRef,
  googleVerifyComponentRef,
} from '../../../core/dialogs';
import { AlertButtonBarStyleType, AlertButtonType, HudUtil } from '../../../core/hud';
import { getIsLongTexts, setLongTexts } from '../../../core/i18n';
import { getGlobalFontType, setGlobalFontType } from '../../../core/settings';
import { UserInterfaceStyleType, useUserInterfaceStyle } from '../../../core/theme';
import { AvatarView } from '../../../ui/AvatarView';
import { useAssets } from '../../../ui/assets';
import { type ButtonPreset, CancelButton, SubmitButton, TouchableIconFont } from '../../../ui/buttons';
import { Card, RowsCard, SectionTitle } from '../../../ui/Card';
import { CommonHeaderView } from '../../../ui/CommonHeaderView';
import { CoverModalView, ModalViewPostion } from '../../../ui/CoverModalView';
import { MenuCellView } from '../../../ui/cells';
import { DateBar, type PeriodDate } from '../../../ui/DateBar';
import { type DatePickerHandle, DatePickerModalView } from '../../../ui/DatePickerModalView';
import { type DialogModalHandle, DialogModalView } from '../../../ui/DialogModalView';
import { DatePickerType } from '../../../ui/datePickerRules';
import { Glyph } from '../../../ui/Glyph';
import { type GlyphName, glyphs } from '../../../ui/glyphs';
import { type ListPickerHandle, ListPickerModalView } from '../../../ui/ListPickerModalView';
import { space, TOUCH_SIZE } from '../../../ui/layout';
import { CommonLoadingView, LoadingView } from '../../../ui/loading';
import {
  type MicroStorageModalHandle,
  MicroStorageModalType,
  MicroStorageModalView,
} from '../../../ui/MicroStorageModalView';
import { NoCardView } from '../../../ui/NoCardView';
import {
  measureControl,
  type Operation,
  type OperationPopHandle,
  OperationPopView,
} from '../../../ui/OperationPopView';
import { OptionBoxes } from '../../../ui/OptionBoxes';
import { PageView } from '../../../ui/PageView';
import { HorizontalProgressLine, StepProgressBar } from '../../../ui/progress';
import { QuickRefreshBar } from '../../../ui/QuickRefreshBar';
import { RefreshFooterView } from '../../../ui/RefreshFooterView';
import { SheetCard } from '../../../ui/SheetCard';
import { Slider } from '../../../ui/Slider';
import { SubText, type TextPreset, type TextTone } from '../../../ui/SubText';
import { SubTextInput } from '../../../ui/SubTextInput';
import { SubTouchableOpacity } from '../../../ui/SubTouchableOpacity';
import { Switcher } from '../../../ui/Switcher';
import { ValueText } from '../../../ui/ValueText';
import { KitCharts } from '../views/KitCharts';

const TEXTS: TextPreset[] = [
  'display',
  'title',
  'headline',
  'body',
  'note',
  'caption',
  'figure',
  'figureSmall',
];
const TONES: TextTone[] = ['strong', 'normal', 'quiet', 'accent', 'success', 'warning', 'danger'];
const BUTTONS: ButtonPreset[] = ['primary', 'secondary', 'danger', 'text', 'textQuiet', 'textDanger'];

/** Every part of the kit in all its states. Look here before you build a screen. */
export function KitPage() {
  const { userInterfaceStyle, saveAppColorScheme } = useUserInterfaceStyle();
  const [font, setFont] = useState(getGlobalFontType());
  const [isLong, setLong] = useState(getIsLongTexts);
  const isDark = userInterfaceStyle.key === 'dark';

  const sizes = Object.values(FontStandardType);
  const nextFont = () => {
    const next = sizes[(sizes.indexOf(font) + 1) % sizes.length] ?? font;
    setGlobalFontType(next);
    setFont(next);
  };
  const toggleLong = () => {
    void setLongTexts(!isLong);
    setLong(!isLong);
  };
  const toggleDark = () =>
    saveAppColorScheme(isDark ? UserInterfaceStyleType.LIGHT : UserInterfaceStyleType.DARK);

  return (
    <PageView>
      <RowsCard>
        <MenuCellView
          leftTitle="Dark"
          rightView={<Switcher on={isDark} label="Dark" onPress={toggleDark} />}
        />
        <MenuCellView
          leftTitle="Texts a third longer"
          rightView={<Switcher on={isLong} label="Texts a third longer" onPress={toggleLong} />}
        />
        <MenuCellView leftTitle="Text size" rightValue={font.key} onPress={nextFont} />
      </RowsCard>
      <Parts key={`${font.key} ${isLong}`} />
    </PageView>
  );
}

const Parts = () => (
  <>
    <Headers />
    <Texts />
    <Buttons />
    <Values />
    <Inputs />
    <Choices />
    <Rows />
    <Progress />
    <KitCharts />
    <Feedback />
    <Frames />
    <Pickers />
    <Glyphs />
  </>
);

const Part = ({ title, children }: { title: string; children: ReactNode }) => (
  <>
    <SectionTitle>{title}</SectionTitle>
    <Card style={styles.part}>{children}</Card>
  </>
);

const Headers = () => (
  <Part title="Headers">
    <CommonHeaderView title="With a button" rightIcon="tianjiablack" rightText="Add" />
    <CommonHeaderView title="A title that needs more than one line of the header" rightText="Save" />
    <CommonHeaderView title="No way back" leftText="Step 2" hasBottomLine />
  </Part>
);

const Texts = () => (
  <Part title="Text">
    {TEXTS.map((preset) => (
      <SubText key={preset} preset={preset}>
        {preset} 24.6
      </SubText>
    ))}
    <View style={styles.row}>
      {TONES.map((tone) => (
        <SubText key={tone} tone={tone}>
          {tone}
        </SubText>
      ))}
    </View>
    <SubText shouldShowPlaceholder>{null}</SubText>
  </Part>
);

const Buttons = () => (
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

const COLOURS = ['Red', 'Green', 'Blue'].map((title) => ({ title, value: title }));

function Choices() {
  const [colour, setColour] = useState('Green');
  const [step, setStep] = useState(1);
  const [percent, setPercent] = useState(60);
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

const Values = () => (
  <Part title="Values">
    <ValueText preset="display" value={{ value: 5.42, unit: 'kW' }} />
    <ValueText value={{ value: 24.6, unit: 'kWh' }} />
    <ValueText value={null} defaultUnit="kWh" />
    <ValueText preset="figureSmall" value={{ value: 0, unit: 'kW' }} />
  </Part>
);

function Inputs() {
  const [text, setText] = useState('demo@example.com');
  return (
    <Part title="Inputs">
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
        LeftComponent={<Glyph name="search" size={18} />}
      />
    </Part>
  );
}

function Rows() {
  const [isOn, setOn] = useState(true);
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

function Progress() {
  const assets = useAssets();
  return (
    <Part title="Progress, people and empty pages">
      <StepProgressBar total={4} current={2} />
      <HorizontalProgressLine total={4} progress={2} />
      <CommonLoadingView />
      <View style={styles.row}>
        <AvatarView />
        <AvatarView size={28} />
      </View>
      <QuickRefreshBar state={QuickRefreshState.NOT_START} />
      <QuickRefreshBar state={QuickRefreshState.STARTING} />
      <QuickRefreshBar state={QuickRefreshState.ENABLE} />
      <RefreshFooterView refreshing />
      <RefreshFooterView refreshLabel="14:32" />
      <NoCardView tips="Loading the devices" isLoading />
      <NoCardView image={assets.noSearchDataImg} tips="Nothing found" />
      <NoCardView image={assets.networkErrorImg} tips="The list did not load" buttonText="Try again" />
      <View style={styles.area}>
        <LoadingView isLoading type={1} />
      </View>
    </Part>
  );
}

const CANCEL = { title: 'Cancel', type: AlertButtonType.CANCEL };
const CONFIRM = { title: 'Confirm', type: AlertButtonType.CONFIRM };
const DELETE = { title: 'Delete', type: AlertButtonType.WARNING };
const QUESTION = 'The device stops reporting, and its history is lost. This cannot be taken back.';

const FEEDBACK: Record<string, () => void> = {
  Alert: () =>
    HudUtil.showAlert({ title: 'Delete this device?', message: QUESTION, actionList: [CANCEL, DELETE] }),
  'Plain alert': () =>
    HudUtil.showAlert({
      title: 'Leave without saving?',
      titleIcon: 'alert',
      message: QUESTION,
      buttonBarStyle: AlertButtonBarStyleType.SAMPLE,
      actionList: [CANCEL, CONFIRM],
    }),
  'Two alerts': () => {
    HudUtil.showAlert({ message: 'The first' });
    HudUtil.showAlert({ message: 'The second', actionList: [CONFIRM] });
  },
  'Network alert': () => HudUtil.showNetAlert(),
  Toast: () => HudUtil.showToast('Saved'),
  Sheet: () =>
    HudUtil.updateSheet({
      list: ['Germany +49', 'Austria +43', 'Switzerland +41'].map((title, id) => ({ id, title })),
      selectedItem: { id: 0 },
      pickedCallback: ({ title }) => HudUtil.showToast(title),
    }),
  Loading: () => {
    HudUtil.startLoading();
    setTimeout(HudUtil.stopLoading, 3000);
  },
  Dialog: () =>
    DialogHelper.show({
      content: QUESTION,
      leftText: 'Cancel',
      rightText: 'Delete',
      rightType: AlertButtonType.WARNING,
    }),
  'Setting under way': () => {
    DialogHelper.showSetLoading({ totalSecond: 3 });
    setTimeout(() => DialogHelper.showSetSuccess(), 6000);
  },
  'Setting failed': () => DialogHelper.showSetFailed(),
};

const CHECK = {
  scene: 'kit',
  foreign: true,
  onSuccess: () => HudUtil.showToast('Passed'),
  onError: () => HudUtil.showToast('Failed'),
  onCancel: () => HudUtil.showToast('Cancelled'),
};
const CHECKS: Record<string, () => void> = {
  'Slide captcha': () => awscComponentRef.current?.show({ ...CHECK, appKey: 'kit' }),
  reCAPTCHA: () => googleVerifyComponentRef.current?.show({ ...CHECK, siteKey: 'kit' }),
  'reCAPTCHA at once': () =>
    googleVerifyComponentRef.current?.show({ ...CHECK, siteKey: 'kit', isAtOnce: true }),
  'Device password': () =>
    devicePasswordDialogRef.current?.show({
      positiveClick: HudUtil.showToast,
      negativeClick: () => {},
      onScanClick: () => {},
    }),
};

const Feedback = () => (
  <Part title="Feedback">
    <View style={styles.row}>
      {Object.entries({ ...FEEDBACK, ...CHECKS }).map(([title, onPress]) => (
        <SubmitButton key={title} title={title} preset="secondary" onPress={onPress} />
      ))}
    </View>
  </Part>
);

function Frames() {
  const [position, setPosition] = useState<keyof typeof ModalViewPostion | null>(null);
  const [shown, setShown] = useState<keyof typeof ModalViewPostion>('Bottom');
  const question = useRef<DialogModalHandle>(null);
  const content = (
    <>
      <SubText>A tap beside it closes it as well.</SubText>
      <SubmitButton title="Toast" preset="text" onPress={() => HudUtil.showToast('Above the frame')} />
    </>
  );
  const positions = Object.keys(ModalViewPostion) as (keyof typeof ModalViewPostion)[];
  return (
    <Part title="Frames">
      <View style={styles.row}>
        {positions.map((name) => (
          <SubmitButton
            key={name}
            title={name}
            preset="secondary"
            onPress={() => {
              setShown(name);
              setPosition(name);
            }}
          />
        ))}
        <SubmitButton title="Question" preset="secondary" onPress={() => question.current?.show()} />
      </View>
      <CoverModalView
        visible={position !== null}
        position={ModalViewPostion[shown]}
        onCancel={() => setPosition(null)}
      >
        {shown === 'Bottom' ? (
          <SheetCard title="A sheet" onClose={() => setPosition(null)}>
            {content}
          </SheetCard>
        ) : (
          <Card style={styles.framed}>{content}</Card>
        )}
      </CoverModalView>
      <DialogModalView ref={question} />
    </Part>
  );
}

const MENU = [
  { key: 'edit', title: 'edit', icon: 'bianji2' },
  { key: 'delete', title: 'delete', icon: 'shanchu', titleColor: 'status_error' },
] satisfies Operation[];

const PERIODS = Object.values(PeriodType);

function Pickers() {
  const [period, setPeriod] = useState<PeriodType>(PeriodType.Day);
  const [date, setDate] = useState<PeriodDate>({
    year: 2027,
    month: 6,
    day: 22,
    startYear: 2019,
    endYear: 2027,
  });
  const [choice, setChoice] = useState('');
  const dates = useRef<DatePickerHandle>(null);
  const list = useRef<ListPickerHandle>(null);
  const menu = useRef<OperationPopHandle>(null);
  const notice = useRef<MicroStorageModalHandle>(null);
  const modes = Object.entries(DatePickerType);
  return (
    <Part title="Pickers">
      <DateBar
        periodList={PERIODS}
        selectedPeriod={period}
        date={date}
        onPeriodChange={setPeriod}
        onDateChange={setDate}
        onDatePress={() => dates.current?.showPicker({ maxDate: { year: 2027, month: 6, day: 22 }, date })}
      />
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
          <Glyph name="meanu-dot" />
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

function groupGlyphs() {
  const groups = new Map<unknown, GlyphName[]>();
  for (const [name, icon] of Object.entries(glyphs))
    groups.set(icon, [...(groups.get(icon) ?? []), name as GlyphName]);
  return [...groups.values()];
}

/** Names that share a picture stand beside it. */
const Glyphs = () => (
  <Part title="Glyphs">
    {groupGlyphs().map((names) => (
      <View key={names[0]} style={styles.glyph}>
        <Glyph name={names[0]!} />
        <SubText preset="caption" selectable style={styles.names}>
          {names.join('  ')}
        </SubText>
      </View>
    ))}
  </Part>
);

const styles = StyleSheet.create({
  part: { gap: space.m },
  framed: { margin: space.xl, gap: space.m },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  share: { flex: 1 },
  control: { minWidth: TOUCH_SIZE, minHeight: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  area: { height: 120 },
  glyph: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  names: { flex: 1 },
});
