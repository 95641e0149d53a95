import type { Answer } from "@/base-models/request";
import { baseService, fetchRecord } from "@/base-models/service-base";
import type { PhoneSystem, SentUser } from "@/records/users";

/** The phones that staff take away from a user, by their systems. */
export interface Withdrawn {
  /** The phones that no longer sign the user in. */
  deviceDeregistrationListOS: PhoneSystem[];
  /** The phones that no longer get the user's notifications. */
  pushTokenDegistrationListOS: PhoneSystem[];
}

export const checkIfUserExists = (userId: string): Promise<boolean> =>
  fetchRecord("exists", { url: "users/{userId}/availability" }, { userId });

export const createUser = (user: SentUser): Promise<Answer> => baseService.add({ url: "users", body: user });

export const oneUser = { url: "users/{userId}" } as const;

export const updateUser = (user: SentUser & Withdrawn & { version: number }): Promise<Answer> =>
  baseService.update({ ...oneUser, body: user }, { userId: user.username });

export const deleteUser = (userId: string): Promise<Answer> => baseService.remove({ url: "users", body: { userIdList: [userId] } });
