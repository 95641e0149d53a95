import type { ApplicationHolder } from "@/records/applications";

/** All parts of a name that are known. */
export const holderName = ({ personalInfo = {} }: ApplicationHolder): string => {
  const { prefixPrimaryName, firstName, middleName, lastName, suffixName } = personalInfo;
  return [prefixPrimaryName, firstName, middleName, lastName, suffixName].filter(Boolean).join(" ");
};
