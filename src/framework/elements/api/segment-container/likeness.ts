interface Sum {
  amount?: number | null;
  currency?: string;
}

interface Asked {
  requestType?: string;
  loanRequirements?: { loanAmount?: Sum };
  facilityDetailsModel?: { amendment?: object; facilityDetailsList?: { facilityType?: string; facilityAmount?: Sum }[] };
}

const told = ({ amount, currency }: Sum = {}) => `${amount} ${currency}`;

/** What two applications have in common that may be the same by mistake. A facility is amended once at a time. */
export function likenessOf(application: object): string | false {
  const { requestType, loanRequirements, facilityDetailsModel: { amendment, facilityDetailsList = [] } = {} } = application as Asked;
  if (loanRequirements) return `${requestType} of ${told(loanRequirements.loanAmount)}`;
  return !amendment && facilityDetailsList.map((one) => `${one.facilityType} of ${told(one.facilityAmount)}`).join(", ");
}
