import type { ApplicationHolder } from "@/records/applications";

/** Returns the holder's full name, with all parts that are known. */
export const holderName = ({ personalInfo = {} }: ApplicationHolder): string => {
  const { prefixPrimaryName, firstName, middleName, lastName, suffixName } = personalInfo;
  return [prefixPrimaryName, firstName, middleName, lastName, suffixName].filter(Boolean).join(" ");
};
