import type { Confirmation } from "./confirmation";

/**
 * Returns the confirmation of a service request that the bank's staff still have to carry out: `confirmation: ({ serviceID }) =>
 * filed(serviceID)`. Without a number, it has already been carried out.
 */
export const filed = (serviceNo: string | undefined, success?: string): Confirmation => ({
  serviceNo,
  ...(success && { successMessage: { AUTO_AUTH: success } }),
  pending: !!serviceNo,
});
