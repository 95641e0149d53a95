import { configuration } from "@/base-models/constants/constants";

const key = "entity";

/** The business unit that the user works in, also after a reload. It goes with him when he signs out. */
export function chooseEntity(entity: string): void {
  configuration.currentEntity = entity;
  if (entity) sessionStorage.setItem(key, entity);
  else sessionStorage.removeItem(key);
}

export function restoreEntity(): void {
  configuration.currentEntity ||= sessionStorage.getItem(key) ?? "";
}

/** Somebody else may have signed in where a session had ended. */
export function checkEntity(accessible: readonly string[] = []): void {
  if (configuration.currentEntity && accessible.length && !accessible.includes(configuration.currentEntity)) chooseEntity("");
}
