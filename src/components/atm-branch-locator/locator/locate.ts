import { showMessages } from "@/base-models/messages";
import type { Position } from "@/base-models/positions";
import { nls } from "./texts";

/** Where the device is. The user learns it where that can't be told. */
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
