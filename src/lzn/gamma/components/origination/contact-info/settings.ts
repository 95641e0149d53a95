/** Everybody lives in the United States, and nobody is asked about a landlord. */
export const american = {
  countryFixed: true,
  landlord: false as const,
  emailTwice: false,
  onlineAccess: false,
  keepsPrevious: false,
  emptiesPrevious: true,
  wantsPrevious: true,
};
