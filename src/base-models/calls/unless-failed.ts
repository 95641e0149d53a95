import { FailedCall } from "@/base-models/request";

/**
 * What only helps, such as a rate or a name, may fail: `unlessFailed(() => fetchSegment(code))`. What it helps is shown without it, or with what
 * is given `otherwise`.
 */
export const unlessFailed = async <Found, Other = undefined>(
  read: () => Found | Promise<Found>,
  otherwise?: Other,
): Promise<Found | Other> => {
  try {
    return await read();
  } catch (error) {
    if (!(error instanceof FailedCall)) console.error(error);
    return otherwise as Other;
  }
};
