import { useRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';
import type { RouteName } from '../../config/routes';

export const TABS = ['Home', 'Device', 'Report', 'Menu'] as const;
export type TabName = (typeof TABS)[number];
export type AnyRoute = RouteName | TabName;

/**
 * What each screen is opened with. The file of a screen adds its own row, so that whoever opens the screen and
 * the screen itself obey the same record; a route without a row takes nothing.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RouteParams {}

type NoParams = Record<string, never>;
export type ParamsOf<Name extends AnyRoute> = Name extends keyof RouteParams ? RouteParams[Name] : NoParams;

/** Those of the routes that cannot open without parameters. */
type Demanding<Name extends AnyRoute> = Name extends AnyRoute
  ? Record<never, never> extends ParamsOf<Name>
    ? never
    : Name
  : never;
/** The arguments behind a route's name: its parameters, which may be left out only where the screen allows it. */
export type ParamsArgument<Name extends AnyRoute> = [Demanding<Name>] extends [never]
  ? [params?: ParamsOf<Name>]
  : [params: ParamsOf<Name>];
/** Routes for tables of rows that open a screen and hand it nothing. */
export type PlainRoute = Exclude<AnyRoute, Demanding<AnyRoute>>;

const NO_PARAMS = {};

/** What the shown screen was opened with: another record whenever somebody opens it again. */
export const useParams = <Name extends AnyRoute>(_name: Name): ParamsOf<Name> =>
  (useRoute().params ?? NO_PARAMS) as ParamsOf<Name>;

/** The screens of a feature, each with what loads it. */
export type Screens = Partial<Record<RouteName, () => Promise<ComponentType>>>;

/** For tests that open every screen: what the screens of a feature are opened with, where they cannot do without. */
export type Samples<Of extends Screens> = {
  [Name in Demanding<Extract<keyof Of, RouteName>>]: ParamsOf<Name>;
} & {
  [Name in Extract<keyof Of, RouteName>]?: ParamsOf<Name>;
};
