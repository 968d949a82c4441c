import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';

/**
 * The pages about rates and schedules only show sample data. They say so, and never claim to have saved
 * anything.
 */
export const showDemoNotice = () => HudUtil.showToast(i18nt('debug_tips'));
