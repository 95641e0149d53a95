import { FailedCall } from "@/base-models/request";

/**
 * Reads something that the page can do without, such as a rate or a name: `unlessFailed(() => fetchSegment(code))`. Returns `otherwise` if
 * that fails.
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
