/*
 * Makes up the work and finance records of an existing customer, keyed by record address such as
 * financialProfile/incomes. Apart from the address, IDs and income, the same sample values serve
 * every customer.
 */
import { local } from "../../data/market";
import type { Party } from "../../data/parties";
import { usualEmployment } from "./employment-types";

/** Returns the bank's data about a customer's work and finances. Ravi Menon's income is 0: the bank only knows that he has one. */
export const financesOf = ({ id, personalDetails: { firstName }, addresses }: Party): Record<string, object> => {
  // At least one address is needed, and its zipCode is renamed to postalCode for the employer's
  // address.
  const { zipCode: postalCode, ...address } = addresses[0]!.postalAddress;
  const income = local(firstName === "Ravi" ? 0 : 85_000);
  // Ties the income and the liability to the employment: customer 100 gets profile 1001.
  const profileId = `${id.value}1`;
  return {
    employments: [
      {
        id: profileId,
        ...usualEmployment(),
        employerName: "Sample Textiles Ltd",
        designation: "Manager",
        grossAnnualSalary: local(1_020_000),
        employerAddress: { ...address, line1: "Plot 22, Industrial Estate", postalCode },
        startDate: "2014-06-02",
        primary: true,
        profileStatus: "CURRENT",
      },
    ],
    "financialProfile/incomes": [{ id: "1", profileId, type: "SAL", grossAmount: income, netAmount: income, frequency: "MONTHLY" }],
    "financialProfile/liabilities": [
      {
        id: "1",
        profileId,
        type: "VLN",
        original: local(600_000),
        outstanding: local(240_000),
        repaymentFrequency: "MONTHLY",
        ownershipPercentage: 50,
      },
    ],
  };
};
