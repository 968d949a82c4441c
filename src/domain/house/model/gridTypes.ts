/** Types of grid connection. Four rows have another name than the service's key. */
export const PlantGridType = {
  ALL: { key: '', title: 'plant_grid_type_0' },
  OFF_GRID: { key: 'OFF_GRID', title: 'plant_grid_type_3' },
  GROUND_FULLY: { key: 'GROUND_FULLY', title: 'plant_grid_type_5' },
  CENTRALIZED_FULLY: { key: 'CENTRALIZED_FULLY', title: 'plant_grid_type_6' },
  GEN_GRID: { key: 'DISTRIBUTED_FULLY', title: 'plant_grid_type_1' },
  GEN_GRID_USE: { key: 'EXCESS', title: 'plant_grid_type_2' },
  GEN_GRID_USE_BTR: { key: 'BATTERY_BACKUP', title: 'plant_grid_type_4' },
  GEN_USE_BTR: { key: 'PV_BTR_USE', title: '' },
  GRID_USE_BTR: { key: 'GRID_USE_BTR' },
} as const;
export type PlantGridType = (typeof PlantGridType)[keyof typeof PlantGridType];

/** Types that forms offer. */
export const getPlantGridTypeList = (): PlantGridType[] => [
  PlantGridType.GEN_GRID,
  PlantGridType.GEN_GRID_USE,
  PlantGridType.GEN_GRID_USE_BTR,
  PlantGridType.GEN_USE_BTR,
];

/** Returns one of the types that forms offer. `HouseInfo` knows all nine, also the off-grid one. */
export const parsePlantGridType = (key: unknown): PlantGridType =>
  getPlantGridTypeList().find((row) => row.key === key) ?? PlantGridType.GEN_GRID;
