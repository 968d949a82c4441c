import { i18nt } from '@/core/i18n';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { PageView } from '@/ui/page/PageView';
import { FontSizeBubble } from './FontSizeBubble';
import { FontSizeSlider } from './FontSizeSlider';
import { useFontSizeSettingsPage } from './useFontSizeSettingsPage';

/** Chooses the text size, with a preview. */
export function FontSizeSettingsPage() {
  const { fontSizeType, choose } = useFontSizeSettingsPage();
  return (
    <PageView
      header={<CommonHeaderView title={i18nt('font_settings_2')} />}
      footer={<FontSizeSlider fontSizeType={fontSizeType} onFontSizeChange={choose} />}
    >
      <FontSizeBubble text={i18nt('font_size_settings_1')} fontSizeType={fontSizeType} isOwn />
      <FontSizeBubble text={i18nt('font_size_settings_2')} fontSizeType={fontSizeType} />
      <FontSizeBubble text={i18nt('font_size_settings_3')} fontSizeType={fontSizeType} />
    </PageView>
  );
}
