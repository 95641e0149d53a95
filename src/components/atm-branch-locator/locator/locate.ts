import { showMessages } from "@/base-models/messages";
import type { Position } from "@/base-models/positions";
import { nls } from "./texts";

/** Returns the device's position. If it can't be determined, the user sees a message, and the result is undefined. */
export const locateDevice = (): Promise<Position | undefined> =>
  new Promise((found) => {
    const failed = () => {
      showMessages(null, [nls.locationNotFound]);
      found(undefined);
    };
    if (!navigator.geolocation) return failed();
    navigator.geolocation.getCurrentPosition(({ coords: { latitude, longitude } }) => found({ latitude, longitude }), failed, {
      timeout: 10_000,
    });
  });
