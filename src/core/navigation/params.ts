import { useRoute } from '@react-navigation/native';
import type { ComponentType } from 'react';
import type { RouteName } from '@/config/routes';

export const TABS = ['Home', 'Device', 'Report', 'Menu'] as const;
export type TabName = (typeof TABS)[number];
export type AnyRoute = RouteName | TabName;

/**
 * Parameters of each route. The file of a screen adds its own row, so that caller and screen are checked against
 * the same type. A route without a row takes none.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RouteParams {}

type NoParams = Record<string, never>;
export type ParamsOf<Name extends AnyRoute> = Name extends keyof RouteParams ? RouteParams[Name] : NoParams;

/** The routes that require parameters. */
type Demanding<Name extends AnyRoute> = Name extends AnyRoute
  ? Record<never, never> extends ParamsOf<Name>
    ? never
    : Name
  : never;
/** The arguments after a route's name: its parameters, optional only if the screen requires none. */
export type ParamsArgument<Name extends AnyRoute> = [Demanding<Name>] extends [never]
  ? [params?: ParamsOf<Name>]
  : [params: ParamsOf<Name>];
/** Routes that can be opened without parameters, for tables of rows. */
export type PlainRoute = Exclude<AnyRoute, Demanding<AnyRoute>>;

const NO_PARAMS = {};

/** Parameters of the current screen. Opening it again creates a new object. */
export const useParams = <Name extends AnyRoute>(_name: Name): ParamsOf<Name> =>
  (useRoute().params ?? NO_PARAMS) as ParamsOf<Name>;

/** Screens of a feature with their loaders. */
export type Screens = Partial<Record<RouteName, () => Promise<ComponentType>>>;

/** Sample parameters for the test that opens every screen. */
export type Samples<Of extends Screens> = {
  [Name in Demanding<Extract<keyof Of, RouteName>>]: ParamsOf<Name>;
} & {
  [Name in Extract<keyof Of, RouteName>]?: ParamsOf<Name>;
};
