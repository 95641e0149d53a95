/** The bank's business units. */
export const entities = [
  { businessUnitCode: "QUMA_BU", businessUnitName: "Brimora Bank" },
  { businessUnitCode: "QUMA_SG", businessUnitName: "Brimora Bank Singapore" },
];

/** Where users work before staff say otherwise: administrators in all units, customers in the first. */
export const entitiesOf = (segment: string) => (segment === "ADMIN" ? entities : entities.slice(0, 1));
