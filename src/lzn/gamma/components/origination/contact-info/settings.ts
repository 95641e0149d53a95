/** Settings for addresses that are always in the United States. Applicants aren't asked about their landlord. */
export const american = {
  countryFixed: true,
  landlord: false as const,
  emailTwice: false,
  onlineAccess: false,
  keepsPrevious: false,
  emptiesPrevious: true,
  wantsPrevious: true,
};
