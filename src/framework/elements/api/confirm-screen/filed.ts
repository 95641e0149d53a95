import { nls } from "@/resources/nls/confirm-screen";
import type { Confirmation } from "./confirmation";

const { defaultSuccessMessage, pendingText } = nls.confirm;

/**
 * What is said of a service request, `confirmation: ({ serviceID }) => filed(serviceID)`: the bank has it now, and its staff are still to do
 * it. Without a number it was done at once.
 */
export const filed = (serviceNo: string | undefined, success = serviceNo && defaultSuccessMessage): Confirmation => ({
  serviceNo,
  ...(success && { successMessage: { AUTO_AUTH: success } }),
  ...(serviceNo && { statusMessages: { AUTO_AUTH: pendingText } }),
});
