import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { PhoneSystem, SentUser } from "@/records/users";

/** Phones that staff remove from a user, by operating system. */
export interface Withdrawn {
  /** Phones that can no longer be used to log in. */
  deviceDeregistrationListOS: PhoneSystem[];
  /** Phones that no longer receive the user's notifications. */
  pushTokenDegistrationListOS: PhoneSystem[];
}

export const checkIfUserExists = (userId: string): Promise<boolean> =>
  fetchRecord("exists", { url: "users/{userId}/availability" }, { userId });

export const createUser = (user: SentUser): Promise<Answer> => baseService.add({ url: "users", body: user });

export const oneUser = { url: "users/{userId}" } as const;

export const updateUser = (user: SentUser & Withdrawn & { version: number }): Promise<Answer> =>
  baseService.update({ ...oneUser, body: user }, { userId: user.username });

export const deleteUser = (userId: string): Promise<Answer> => baseService.remove({ url: "users", body: { userIdList: [userId] } });
