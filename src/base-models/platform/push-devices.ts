import type { CallOptions } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

interface PushDevices {
  listDTO?: { os: string; count: number }[];
}

/** Returns how many phones get the user's notifications, by operating system. */
export const fetchPushDevices = (how?: CallOptions): Promise<PushDevices> =>
  baseService.fetch({ url: "mobileClient/registeredPushToken", ...how });
