/*
 * Answers a green certificate request with the opening date of one of the user's deposits.
 */
import { accountOf } from "./data/accounts";
import { get } from "./server/resource";

export default [
  get("cz/v1/tddetails/greenCertificate", ({ user, query }) => ({
    creationDate: accountOf(user, query.get("tdAccountNo")?.replace("-", "") ?? "", "TRD").openingDate,
    ibopenDeposit: true,
  })),
];
