import type { User } from "./data/users";
import { newPhoneToken } from "./server/phone-token";
import { post, put } from "./server/resource";
import { stored } from "./server/state";

interface Phone {
  userName: string;
  device: Record<string, unknown>;
}

/** The phones that users registered, and those that the bank may send notifications to. */
export const phones = stored((): Phone[] => []);
export const pushPhones = stored((): Phone[] => []);

const phoneOf = ({ user, body: device }: { user: User; body: Record<string, unknown> }): Phone => ({ userName: user.userName, device });

export default [
  /** The token signs the user in on this phone, in place of user ID and password. */
  post("mobileClient", "record", (call) => {
    phones.push(phoneOf(call));
    return { JWTToken: newPhoneToken(call.user) };
  }),
  post("mobileClient/pushRegistration", "record", (call) => void pushPhones.push(phoneOf(call))),
  put("mobileClient/validateDevice", () => {}),
];
