/*
 * Switches between the developer pages with a row of buttons, keeping the chosen name in state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { FlowTestPage } from './FlowTestPage';
import { KitPage } from './kit/KitPage';

/**
 * The keys serve as button titles, as state values and as the Name type, so one new entry adds a
 * page and its button.
 */
const PAGES = { Kit: KitPage, 'Energy flow': FlowTestPage };
type Name = keyof typeof PAGES;

/** For developers: shows components in all their states. Settings on the kit's page apply to all pages. */
export function TestPage() {
  const [chosen, setChosen] = useState<Name>('Kit');
  // Needs a capital letter, or JSX would take it for a built-in element. Another choice unmounts
  // the former page, and its local state is lost.
  const Page = PAGES[chosen];
  return (
    <View style={styles.page}>
      <View style={styles.names}>
        {(Object.keys(PAGES) as Name[]).map((name) => (
          <SubmitButton
            key={name}
            title={name}
            preset={name === chosen ? 'primary' : 'secondary'}
            onPress={() => setChosen(name)}
          />
        ))}
      </View>
      <Page />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  names: { flexDirection: 'row', justifyContent: 'center', gap: space.s, padding: space.s },
});
