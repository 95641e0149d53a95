import { FailedCall } from "@/framework/base-models/request";

/** What only helps, such as a rate or a name, may fail: `unlessFailed(() => fetchBranch(code))`. What it helps is shown without it. */
export const unlessFailed = async <Found>(read: () => Found | Promise<Found>): Promise<Found | undefined> => {
  try {
    return await read();
  } catch (error) {
    if (!(error instanceof FailedCall)) console.error(error);
    return undefined;
  }
};
