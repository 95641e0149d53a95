import type { Enumerated } from "@/base-models/calls/enumeration";
import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Option } from "@/framework/elements/api/display/options";
import type {
  Counterparty,
  ListedSupplyProgram,
  NewCounterparty,
  SupplyProgram,
  SupplyProgramEntry,
  SupplyProgramType,
  SupplyRelation,
  SupplyRole,
} from "@/records/supply-chain";
import { counterpartiesOf } from "./counterparties";

const version = "ext/v1";

export interface ProgramCriteria {
  programName: string;
  programType: string;
  programCode: string;
  spokeId: string;
}

/**
 * Copies the relation and role of the user's company to the program itself. If the company is the anchor, the bank returns them with each
 * counterparty instead.
 */
const withPlace = <Program extends SupplyProgramEntry>(program: Program): Program => {
  const { relation, role } = (!program.viewer && program.ScfTmProgramSpokeMasterDTO?.[0]) || program;
  return { ...program, relation, role };
};

/** A program as it is now and, if the bank still has to authorise a change, as it will be. */
export interface ProgramEntry {
  details: readonly SupplyProgramEntry[];
}

interface ProgramQuery extends Partial<ProgramCriteria> {
  productCode?: string;
  supplierId?: string;
  buyerId?: string;
  role: SupplyRole | "";
  includecloseandunauth?: true;
}

const fetchPrograms = async (query: ProgramQuery): Promise<ProgramEntry[]> =>
  (await fetchList<Partial<ProgramEntry>>("data", { url: "programs", query: { ...query }, version })).map(({ details = [] }) => ({
    details: details.map(withPlace),
  }));

/** Returns all programs that match, including closed and unauthorised ones. */
export const searchPrograms = (
  { programName, programType, programCode, spokeId }: ProgramCriteria,
  role: SupplyRole | "",
): Promise<ProgramEntry[]> =>
  fetchPrograms({ programName, productCode: programType, programCode, spokeId, role, includecloseandunauth: true });

/** Returns the programs that the company shares with this party. */
export const fetchProgramsWith = async (spokeId: string, role: SupplyRole): Promise<SupplyProgramEntry[]> =>
  (await fetchPrograms({ spokeId, role })).flatMap(({ details }) => details);

/** Returns the programs with a party as options. The request also contains the other criteria of a search, without values. */
export const programOptions = async (spokeId: string, role: SupplyRole): Promise<Option[]> => {
  const others = { programName: "", programType: "", programCode: "", supplierId: "", buyerId: "" };
  const found = await fetchPrograms({ ...others, spokeId, role });
  return found.flatMap(({ details }) => details).map(({ programCode, programName }) => ({ value: programCode, label: programName }));
};

export const fetchProgram = async (programCode: string, role: SupplyRole): Promise<ListedSupplyProgram> => {
  const [program]: ListedSupplyProgram[] = await fetchList("data", {
    url: "program",
    query: { programCode, role, detailed: true },
    version,
    lists: ["ScfTmProgramSpokeMasterDTO"],
  });
  return withPlace(program!);
};

export const fetchProgramTypes = (): Promise<SupplyProgramType[]> => fetchList("data", { url: "programTypes", version });

export const fetchProgramType = async (productCode: string): Promise<SupplyProgramType | undefined> =>
  (await fetchList<SupplyProgramType>("data", { url: "programTypes", query: { productCode }, version }))[0];

export const programTypeOptions = async (): Promise<Option[]> =>
  (await fetchProgramTypes()).map(({ productCode, productDescription }) => ({ value: productCode, label: productDescription }));

export const createProgram = (program: SupplyProgram): Promise<Answer> => baseService.add({ url: "program", version, body: program });

export const oneProgram = { url: "program/{keyId}", version } as const;

export const updateProgram = (keyId: string, program: SupplyProgram): Promise<Answer> =>
  baseService.update({ ...oneProgram, body: program }, { keyId });

/** The relation of the user's own company: `A` finds its counterparties, `C` its anchors. */
type Relation = SupplyRelation | "";

/** All parties with which the user's company has or had a relation, including closed and unauthorised ones. */
export const fetchAllCounterparties = (relation: Relation): Promise<Counterparty[]> =>
  fetchList("data", {
    url: "counterparties",
    query: { programCode: "", for: relation, includecloseandunauth: true },
    version,
    lists: ["ScfTmNcRequestMasterDTO", "ScfTmNcAddressMasterDTO"],
  });

/** The parties that the user's company can add to a program. */
export const fetchOwnCounterparties = (): Promise<Counterparty[]> =>
  fetchList("data", {
    url: "counterparties",
    query: { programCode: "", for: "A" },
    version,
    lists: ["ScfTmNcRequestMasterDTO", "ScfTmNcAddressMasterDTO"],
  });

/** The parties with which the user's company trades, as options. */
export const partyOptions = async (): Promise<Option[]> =>
  (
    await fetchList<Counterparty>("data", {
      url: "counterparties",
      query: { programCode: "" },
      version,
      lists: ["ScfTmNcRequestMasterDTO", "ScfTmNcAddressMasterDTO"],
    })
  ).flatMap(counterpartiesOf);

export const fetchCounterparty = async (partyId: string): Promise<Counterparty> =>
  (
    await fetchList<Counterparty>("data", {
      url: "counterparty",
      query: { associatedPartyId: partyId },
      version,
      lists: ["ScfTmNcRequestMasterDTO", "ScfTmNcAddressMasterDTO"],
    })
  )[0]!;

export const onboardCounterparty = (counterparty: NewCounterparty): Promise<Answer> =>
  baseService.add({ url: "counterparty", version, body: emptyToNull(counterparty) });

export const fetchCategories = (): Promise<Enumerated[]> =>
  fetchList("data", { url: "scfApplicationParams?key=NON_CUSTOMER_CATEGORY", version });
