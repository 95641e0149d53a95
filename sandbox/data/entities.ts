/** The bank's business units. */
export const entities = [
  { businessUnitCode: "QUMA_BU", businessUnitName: "Brimora Bank" },
  { businessUnitCode: "QUMA_SG", businessUnitName: "Brimora Bank Singapore" },
];

/** The business units of users for whom staff haven't chosen any: all for administrators, the first one for customers. */
export const entitiesOf = (segment: string) => (segment === "ADMIN" ? entities : entities.slice(0, 1));
