import type { Service } from "./model";

export const namesOf = (services: readonly Service[]): ReadonlyMap<string, string> => new Map(services.map(({ id, name }) => [id, name]));
