import { configuration } from "@/base-models/constants/constants";

const key = "entity";

/** Sets the business unit in which the user works. It stays after a reload, until the user signs out. */
export function chooseEntity(entity: string): void {
  configuration.currentEntity = entity;
  if (entity) sessionStorage.setItem(key, entity);
  else sessionStorage.removeItem(key);
}

export function restoreEntity(): void {
  configuration.currentEntity ||= sessionStorage.getItem(key) ?? "";
}

/** Resets the business unit if the user can't work in it. After a session has ended, another user may have signed in. */
export function checkEntity(accessible: readonly string[] = []): void {
  if (configuration.currentEntity && accessible.length && !accessible.includes(configuration.currentEntity)) chooseEntity("");
}
