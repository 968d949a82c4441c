import { HudUtil } from '../../core/hud';
import { i18nt } from '../../core/i18n';

/** The pages about rates and schedules work on samples: they say so, and never that something was saved. */
export const showDemoNotice = () => HudUtil.showToast(i18nt('debug_tips'));
