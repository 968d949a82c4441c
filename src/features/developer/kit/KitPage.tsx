/*
 * Puts the sections of the component kit on one scrolling page, below switches for dark mode,
 * longest words and text size. The switches write to the app's own settings, so their effect
 * reaches beyond this page. Text size and word length are also copied into local state, because
 * they are read here by plain getters. These copies form the key of Parts, which rebuilds the
 * sections after a change.
 */
import { useState } from 'react';
import { FontStandardType } from '@/config/enums';
import { getHasLongWords, setHasLongWords } from '@/core/i18n';
import { getGlobalFontType, setGlobalFontType } from '@/core/settings';
import { UserInterfaceStyleType, useUserInterfaceStyle } from '@/core/theme';
import { MenuCellView } from '@/ui/controls/cells';
import { Switcher } from '@/ui/controls/Switcher';
import { RowsCard } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { Charts } from './charts';
import { Buttons, Choices, Inputs, Pickers, Rows } from './controls';
import { DeviceCards } from './deviceCards';
import { Devices, Health } from './devices';
import { Canvas, Headers, Icons, Progress, Texts, Values } from './displays';
import { Flows } from './flows';
import { Feedback, Frames } from './overlays';
import { PlantForm } from './plantForm';
import { ReportCards } from './reportCards';

/** All components of the kit in all their states. Look here before you build a screen. */
export function KitPage() {
  const { userInterfaceStyle, saveAppColorScheme } = useUserInterfaceStyle();
  // A copy of the global setting. Change both together, as nextFont does, or the row and the key
  // of Parts would show an old size.
  const [font, setFont] = useState(getGlobalFontType());
  const [isLong, setLong] = useState(getHasLongWords);
  const isDark = userInterfaceStyle.key === 'dark';

  const sizes = Object.values(FontStandardType);
  const nextFont = () => {
    // Steps to the next size and wraps after the last: with three sizes, index 2 leads to (2 + 1)
    // % 3 = 0. A font that is not in the list has index -1 and so leads to the first.
    const next = sizes[(sizes.indexOf(font) + 1) % sizes.length] ?? font;
    setGlobalFontType(next);
    setFont(next);
  };
  const toggleLong = async () => {
    // Must finish before the state changes, since the state change remounts Parts with the new
    // words. If it fails, the switch keeps its position.
    await setHasLongWords(!isLong);
    setLong(!isLong);
  };
  const toggleDark = () =>
    saveAppColorScheme(isDark ? UserInterfaceStyleType.LIGHT : UserInterfaceStyleType.DARK);

  // A new key makes React discard Parts and mount it afresh, which also resets texts and choices
  // made in the sections. Dark mode is not in the key because it comes from a hook that renders
  // this page again.
  return (
    <PageView>
      <RowsCard>
        <MenuCellView
          leftTitle="Dark"
          rightView={<Switcher on={isDark} label="Dark" onPress={toggleDark} />}
        />
        <MenuCellView
          leftTitle="Longest words"
          rightView={<Switcher on={isLong} label="Longest words" onPress={toggleLong} />}
        />
        <MenuCellView leftTitle="Text size" rightValue={font.key} onPress={nextFont} />
      </RowsCard>
      <Parts key={`${font.key} ${isLong}`} />
    </PageView>
  );
}

/**
 * Sets the order of the sections on the page. A new section must be added here to appear.
 */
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
    <Charts />
    <ReportCards />
    <Canvas />
    <Devices />
    <Health />
    <DeviceCards />
    <Flows />
    <Feedback />
    <Frames />
    <Pickers />
    <PlantForm />
    <Icons />
  </>
);
