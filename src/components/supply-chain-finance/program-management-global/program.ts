import { asWithdrawn } from "@/framework/elements/api/fields/kept";
import type { Counterparty, ListedSupplyProgram, Spoke, SupplyProgram, SupplyProgramType } from "@/records/supply-chain";
import { fetchProgram, fetchProgramTypes } from "../model";

const newSpoke = (): Spoke => ({
  authorizationRequired: null,
  autoFinanceApplicable: null,
  autoSettlementApplicable: null,
  id: null,
  maxFinancePercentage: null,
  maxTenorAllowed: null,
  minFinancePercentage: null,
  minTenorAllowed: null,
  programCode: null,
  programMasterId: null,
  spokeId: null,
  spokeName: null,
  withRecourse: null,
});

export const newProgram = (): SupplyProgram => ({
  keyId: null,
  makerId: null,
  makerDateStamp: null,
  checkerId: null,
  checkerDateStamp: null,
  modNo: null,
  recordStatus: null,
  authStatus: null,
  onceAuth: null,
  doerRemarks: null,
  approverRemarks: null,
  links: [],
  anchorId: null,
  authorizationRequired: null,
  autoAcceptanceApplicable: null,
  autoAcceptanceDays: null,
  autoFinanceApplicable: null,
  autoSettlementApplicable: null,
  effectiveFrom: null,
  expiresOn: null,
  maxFinancePercentage: null,
  maxTenorAllowed: null,
  minFinancePercentage: null,
  minTenorAllowed: null,
  productCode: null,
  productDescription: null,
  programCode: null,
  programName: null,
  withRecourse: null,
  ScfTmProgramSpokeMasterDTO: [newSpoke()],
});

/**
 * Returns the members of `blank` with the values of `given`. Members that the bank only adds to responses are dropped, so that they aren't
 * sent back.
 */
const like = <T extends object>(blank: T, given: T): T =>
  Object.fromEntries(Object.entries(blank).map(([name, nothing]) => [name, (given as Record<string, unknown>)[name] ?? nothing])) as T;

export const programOf = (given: SupplyProgram): SupplyProgram => ({
  ...like(newProgram(), given),
  ScfTmProgramSpokeMasterDTO: (given.ScfTmProgramSpokeMasterDTO ?? [])
    .filter(({ spokeId }) => spokeId)
    .map((spoke) => like(newSpoke(), spoke)),
});

export const spokeFor = (spokeId: string, spokeName: string, programCode: string): Spoke => ({
  ...newSpoke(),
  spokeId,
  spokeName,
  programCode,
});

/** Returns the counterparties of a program that aren't in `parties`. Their names say that they are no longer available. */
export const goneFrom = ({ ScfTmProgramSpokeMasterDTO: spokes }: SupplyProgram, parties: readonly Counterparty[]) =>
  (spokes ?? []).flatMap(({ spokeId, spokeName }) =>
    !spokeId || parties.some(({ nonCustomerId }) => nonCustomerId === spokeId)
      ? []
      : [{ nonCustomerId: spokeId, name: asWithdrawn(spokeName ?? spokeId), ScfTmNcAddressMasterDTO: [] }],
  );

/** Reads a program that the company has set up, as stored at the bank. */
export async function fetchOwnProgram(
  { programCode, productCode }: SupplyProgram,
  types?: readonly SupplyProgramType[],
): Promise<ListedSupplyProgram> {
  const type = (types ?? (await fetchProgramTypes())).find((one) => one.productCode === productCode);
  return fetchProgram(programCode!, type?.anchorRole ?? "B");
}
