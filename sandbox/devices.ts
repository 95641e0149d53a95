import { post, put } from "./server/resource";
import { stored } from "./server/state";

/** The phones of each user, and where notices may be pushed to. */
const devices = stored((): { userName: string; device: Record<string, unknown> }[] => []);

export default [
  post("mobileClient", "record", ({ user, body }) => void devices.push({ userName: user.userName, device: body })),
  post("mobileClient/pushRegistration", "record", ({ user, body }) => void devices.push({ userName: user.userName, device: body })),
  put("mobileClient/validateDevice", () => {}),
];
