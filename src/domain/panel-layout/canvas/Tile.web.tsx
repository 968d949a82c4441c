import { type CSSProperties, memo } from 'react';
import { layoutColors } from '../assembly';
import { getLabelWidth } from './labels';
import type { LabelProps, TileProps } from './Tile';

/** A roof has hundreds of these, and plain elements cost a browser a fifth of what `View`s do. */

const CHOSEN: CSSProperties = { boxShadow: `inset 0 0 0 2px ${layoutColors.CHOSEN}` };
const TILE: CSSProperties = {
  position: 'absolute',
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  boxSizing: 'border-box',
  borderRadius: '7%',
  // Keeps a pixel between places at any zoom.
  padding: '0 1px 1px 0',
  backgroundClip: 'content-box',
};

export const Tile = memo(function Tile({ left, top, width, height, color, isChosen, children }: TileProps) {
  const look = color ? { backgroundColor: color } : { border: '1px dashed #92959C' };
  const place = { left: `${left}%`, top: `${top}%`, width: `${width}%`, height: `${height}%` };
  return <div style={{ ...TILE, ...place, ...look, ...(isChosen && CHOSEN) }}>{children}</div>;
});

const LABEL: CSSProperties = {
  position: 'absolute',
  fontFamily: '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif',
  fontWeight: 600,
  fontVariantNumeric: 'tabular-nums',
  textAlign: 'center',
  whiteSpace: 'pre',
};

export const TileLabel = memo(function TileLabel({ left, top, fontSize, isDark, text, detail }: LabelProps) {
  const lineHeight = Math.round(fontSize * 1.2);
  const width = getLabelWidth({ fontSize, text, detail });
  const secondLine = detail && `\n${detail}`;
  return (
    <div
      // A new element for each text: what the browser has translated would no longer change.
      key={text}
      style={{
        ...LABEL,
        left: `${left}%`,
        top: `${top}%`,
        width,
        fontSize,
        lineHeight: `${lineHeight}px`,
        marginLeft: -width / 2,
        marginTop: detail ? -lineHeight : -lineHeight / 2,
        color: isDark ? '#60636B' : '#FFFFFF',
      }}
    >
      {text}
      {secondLine && <span style={{ fontWeight: 400, fontSize: fontSize - 2 }}>{secondLine}</span>}
    </div>
  );
});
