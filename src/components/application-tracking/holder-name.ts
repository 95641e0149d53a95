import type { Holder } from "./tracked";

/** All parts of a name that are known. */
export const nameOf = ({ personalInfo = {} }: Holder): string => {
  const { prefixPrimaryName, firstName, middleName, lastName, suffixName } = personalInfo;
  return [prefixPrimaryName, firstName, middleName, lastName, suffixName].filter(Boolean).join(" ");
};
