import type { Confirmation } from "./confirmation";

/**
 * What is said of a service request, `confirmation: ({ serviceID }) => filed(serviceID)`: the bank has it now, and its staff are still to do
 * it. Without a number it was done at once.
 */
export const filed = (serviceNo: string | undefined, success?: string): Confirmation => ({
  serviceNo,
  ...(success && { successMessage: { AUTO_AUTH: success } }),
  pending: !!serviceNo,
});
