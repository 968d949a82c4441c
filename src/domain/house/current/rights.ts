import { useCallback } from 'react';
import { type RouteName, routes } from '@/config/routes';
import { wayTo } from '@/core/navigation/navigation';
import type { ParamsArgument } from '@/core/navigation/params';
import { useAppSelector } from '@/store/hooks';
import type { HousePermissionInfo } from '../model/permissions';

const needs = new Map(routes.map((route) => [route.name, route.needs]));

/** Whether the user may open a screen. Used by the controls that lead there and by the router. */
export function mayOpen(name: RouteName, permission: HousePermissionInfo | null): boolean {
  const right = needs.get(name);
  return !right || Boolean(permission?.[right]);
}

/**
 * Like `wayTo`, but returns undefined for screens that the user may not open, so that their controls are not
 * drawn.
 */
export function useWays() {
  const permission = useAppSelector(({ house }) => house.permission);
  return useCallback(
    <Name extends RouteName>(name: Name, ...params: ParamsArgument<Name>) =>
      mayOpen(name, permission) ? wayTo(name, ...params) : undefined,
    [permission],
  );
}

/** False for users who may only view the house: they cannot send orders to its devices. */
export const useMayOrder = (): boolean =>
  useAppSelector(({ house }) => Boolean(house.permission?.isEditDeviceEnable));
