import { raise } from "../data/alerts";
import type { User } from "../data/users";
import { forgetPhones, newPhoneToken } from "../server/phone-token";
import { get, own, post, put, remove } from "../server/resource";
import { stored } from "../server/state";

interface Device {
  userName: string;
  os: string;
}

/** Users' registered devices: phones that can sign in, phones that receive notifications, and watches. */
const phones = stored((): Device[] => []);
const pushPhones = stored((): Device[] => []);
const watches = stored((): Device[] => []);

const keep = (devices: Device[], { userName }: User, { os = "" }: Record<string, unknown>) => {
  devices.push({ userName, os: String(os).toUpperCase() });
};

type System = "ANDROID" | "IOS";
const systems: System[] = ["ANDROID", "IOS"];

const has = (devices: Device[], user: User) => (os: string) => devices.some((one) => one.userName === user.userName && one.os === os);

function withdraw(devices: Device[], { userName }: User, systems: string[]): void {
  const others = devices.filter((device) => device.userName !== userName || !systems.includes(device.os));
  devices.splice(0, devices.length, ...others);
}

/** The operating systems of the phones that can sign a user in, and of those that receive the user's notifications. */
export const systemsOf = (user: User) => ({
  registeredDeviceListOS: systems.filter(has(phones, user)),
  registeredPushTokenListOS: systems.filter(has(pushPhones, user)),
});

/**
 * Removes a user's phones by operating system: those that can sign in, and those that receive notifications. Staff do this e.g. after a
 * theft.
 */
export function withdrawPhones(user: User, signingIn: string[], notified: string[]): void {
  withdraw(phones, user, signingIn);
  withdraw(pushPhones, user, notified);
  if (signingIn.length) forgetPhones(user);
}

/** Resources for one kind of device. Users see how many they have of each operating system, and remove all of one system together. */
const bindings = (devices: Device[], counted: string, system: `${string}/{osType}`, then?: (user: User) => void) => [
  get(`mobileClient/${counted}`, ({ user }) => ({
    listDTO: systems.map((os) => ({
      os,
      count: devices.filter((device) => device.userName === user.userName && device.os === os).length,
    })),
  })),
  remove(system, ({ user, osType }) => {
    withdraw(devices, user, [osType]);
    then?.(user);
  }),
];

export default own([
  /** Returns a token that signs the user in on this phone, in place of user ID and password. */
  post("mobileClient", "record", ({ user, body }) => {
    keep(phones, user, body);
    raise(user, "PI_LOGIN", {});
    return { JWTToken: newPhoneToken(user) };
  }),
  post("mobileClient/pushRegistration", "record", ({ user, body }) => keep(pushPhones, user, body)),
  post("mobileClient/wearable", "record", ({ user, body }) => keep(watches, user, body)),
  put("mobileClient/validateDevice", () => {}),
  ...bindings(phones, "registeredDevices", "mobileClient/os/{osType}", forgetPhones),
  ...bindings(pushPhones, "registeredPushToken", "mobileClient/pushToken/os/{osType}"),
  ...bindings(watches, "registeredWearables", "mobileClient/wearable/os/{osType}"),
]);
