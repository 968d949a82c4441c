import type { OwnTable } from './en';

export const ownJa: OwnTable = {
  own_house_unprotected:
    '家庭を作成しましたが、まだ保護されていません。デバイスのシリアル番号を知っている企業に表示される可能性があります。',
  own_map_locate: '現在地',
  own_map_satellite: '航空写真',
  own_map_zoom_in: '拡大',
  own_map_zoom_out: '縮小',
  own_consent_not_saved:
    '同意を保存できませんでした。デバイスは動作しています。後ほどアプリがもう一度確認します。',
  own_nmi_mistyped: 'NMIに入力ミスがあります。電気料金の請求書と照らし合わせてください。',
  own_no_answer_yet: 'まだ応答がありません。このまま操作を続けられます。変更は後で反映される場合があります。',
  own_not_updated: '更新できませんでした',
  own_phone_cannot_set_up:
    'このスマートフォンではデバイスを設定できません。デバイスは家庭に残ります。別のスマートフォンでオンラインにしてください。',
  own_takes_longer: '通常より時間がかかっています。このまま待つか、中止して対処方法を確認できます。',
  own_stop_waiting: '待つのをやめる',
  own_earlier: '前へ',
  own_later: '次へ',
};
