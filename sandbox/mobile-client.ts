import { post } from "./server/resource";
import { stored } from "./server/state";

interface Phone {
  userName: string;
  device: Record<string, unknown>;
}

/** The phones that users registered, and those that the bank may send notifications to. */
export const phones = stored<Phone[]>(() => []);
export const pushPhones = stored<Phone[]>(() => []);

export default [
  post("mobileClient", "record", ({ user, body }) => {
    phones.push({ userName: user.userName, device: body });
  }),
  post("mobileClient/pushRegistration", "record", ({ user, body }) => {
    pushPhones.push({ userName: user.userName, device: body });
  }),
];
