import type { User } from "./data/users";
import { post, put } from "./server/resource";
import { stored } from "./server/state";

interface Phone {
  userName: string;
  device: Record<string, unknown>;
}

/** The phones that users registered, and those that the bank may send notifications to. */
export const phones = stored((): Phone[] => []);
export const pushPhones = stored((): Phone[] => []);

const into =
  (list: Phone[]) =>
  ({ user, body }: { user: User; body: Record<string, unknown> }) =>
    void list.push({ userName: user.userName, device: body });

export default [
  post("mobileClient", "record", into(phones)),
  post("mobileClient/pushRegistration", "record", into(pushPhones)),
  put("mobileClient/validateDevice", () => {}),
];
