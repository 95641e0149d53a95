import type { User } from "./data/users";
import { get, post, remove } from "./server/resource";
import { oneOf } from "./server/shape";
import { stored } from "./server/state";

/** The watches that sign their users in, by the system of the phone that they belong to. */
const watches = stored((): { user: User; os: string }[] => []);

export default [
  get("mobileClient/registeredWearables", ({ user }) => ({
    listDTO: ["ANDROID", "IOS"].map((os) => ({ os, count: watches.filter((watch) => watch.user === user && watch.os === os).length })),
  })),
  post("mobileClient/wearable", { os: oneOf("ANDROID", "IOS") }, ({ user, body }) => void watches.push({ user, os: body.os })),
  remove("mobileClient/wearable/os/{osType}", ({ user, osType }) => {
    const others = watches.filter((watch) => watch.user !== user || watch.os !== osType);
    watches.splice(0, watches.length, ...others);
  }),
];
