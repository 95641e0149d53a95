/** The bank's business units. Administrators work in all of them, customers in the first. */
export const entities = [
  { businessUnitCode: "QUMA_BU", businessUnitName: "Brimora Bank" },
  { businessUnitCode: "QUMA_SG", businessUnitName: "Brimora Bank Singapore" },
];

export const entitiesOf = (segment: string) => (segment === "ADMIN" ? entities : entities.slice(0, 1));
