import { Capacitor, PushNotifications } from "@/base-models/plugins/shell";

let pending: Promise<string | undefined> | undefined;

/** Returns the token with which the bank reaches this phone. The system is asked every second until it has one. Undefined in a browser. */
export const pushToken = (): Promise<string | undefined> => (pending ??= untilGiven());

async function untilGiven(): Promise<string | undefined> {
  if (!Capacitor.isPluginAvailable("PushNotifications")) return;
  let token: string | undefined;
  const listener = await PushNotifications.addListener("registration", ({ value }) => {
    token = value;
  });
  while (!token) {
    await PushNotifications.register().catch(() => {});
    await new Promise((passed) => setTimeout(passed, 1000));
  }
  listener.remove();
  return token;
}
