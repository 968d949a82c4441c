import { useCallback } from 'react';
import { type RouteName, routes } from '../../config/routes';
import { wayTo } from '../../core/navigation/navigation';
import type { ParamsArgument } from '../../core/navigation/params';
import { useAppSelector } from '../../store/hooks';
import type { HousePermissionInfo } from './model/permissions';

const needs = new Map(routes.map((route) => [route.name, route.needs]));

/** The one rule for screens that not everybody may use: controls that lead there obey it, and so does the router. */
export function mayOpen(name: RouteName, permission: HousePermissionInfo | null): boolean {
  const right = needs.get(name);
  return !right || Boolean(permission?.[right]);
}

/** `wayTo` for controls that are not drawn without a way: there is none to screens that somebody may not use. */
export function useWays() {
  const permission = useAppSelector(({ house }) => house.permission);
  return useCallback(
    <Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>) =>
      mayOpen(name, permission) ? wayTo(name, ...params) : undefined,
    [permission],
  );
}

/** Whoever may only look at a home sends no orders to its devices. */
export const useMayOrder = (): boolean =>
  useAppSelector(({ house }) => Boolean(house.permission?.isEditDeviceEnable));
