import { enumeration } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { emptyToNull, type OrNull } from "@/base-models/left-out";
import type { Answer, Resulting } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyList, fetchOnlyRecord, fetchRecord } from "@/base-models/service-base";
import { type Bank, fetchBank } from "@/records/banks";
import { fetchBranches } from "@/records/branches";
import { fetchLinkedParty, type Party } from "@/records/parties";
import type {
  AttachedDocument,
  Collection,
  Guarantee,
  LetterOfCredit,
  TradeApplication,
  TradeApplicationEntry,
} from "@/records/trade-finance";

/** Reads the current date of a branch. */
export const fetchBranchDate = (branchCode: string): Promise<string> => fetchOnlyRecord({ url: "branchdate/{branchCode}" }, { branchCode });

interface Incoterm {
  code: string;
  description: string;
}

/** Lists the standard terms of delivery (Incoterms), either all or one. */
export const fetchIncoterms = (code = ""): Promise<readonly Incoterm[]> =>
  fetchOnlyList({ url: "letterofcredits/incoterms", query: { code } });

/** Names for the codes in an application. */
export interface TradeNames {
  applicant?: Party;
  branch?: string;
  /** By their SWIFT codes. */
  banks: Partial<Record<string, Bank>>;
}

/** Reads the names that every kind of application needs. */
export async function readTradeNames(
  partyId: string,
  branchId: string,
  bankCodes: readonly (string | null | undefined)[],
): Promise<TradeNames> {
  const codes = [...new Set(bankCodes)].filter((code) => !!code) as string[];
  const [applicant, branches, banks] = await Promise.all([
    partyId ? unlessLate(() => fetchLinkedParty(partyId)) : undefined,
    branchId ? unlessLate(() => fetchBranches()) : undefined,
    Promise.all(codes.map((code) => unlessLate(() => fetchBank({ network: "SWIFT" }, code)))),
  ]);
  return {
    applicant,
    branch: branches?.find(({ id }) => id === branchId)?.branchName,
    banks: Object.fromEntries(codes.map((code, at) => [code, banks[at]])),
  };
}

export type SavedState = "TEMPLATE" | "DRAFT";

/** A template or draft, as returned in lists. */
export type ListedApplication<Form> = Partial<Form> & {
  productName?: string;
  applicantName?: string;
  /** The user who saved it. */
  userName?: string;
  applicationDate?: string;
  lastUpdatedDate?: string;
};

/** Reads and changes the templates and drafts of one kind of application at the bank. */
export interface DraftStore<Form extends TradeApplication> {
  list(state: SavedState): Promise<readonly ListedApplication<Form>[]>;
  read(state: SavedState, id: string): Promise<Form>;
  idOf(form: Partial<Form>): string | undefined;
  /** Returns the ID of the new record. Undefined if it can't be found. */
  add(form: Form): Promise<string | undefined>;
  change(id: string, form: Form): Promise<Answer>;
  remove(state: SavedState, id: string): Promise<Answer<Resulting>>;
  /** The state in which a form was last saved. When the user leaves the form, the list with this state is shown. */
  latest?: SavedState;
}

interface ShelfNames<Form, Many, One> {
  /** The member of the bank's response that contains a list. `one` is the member that contains a single record. */
  many: Many;
  one: One;
  /** The member of a record that contains its key. */
  key: keyof Form & string;
}

/** The kinds of applications, by their address at the bank. */
interface Forms {
  letterofcredits: LetterOfCredit;
  bankguarantees: Guarantee;
  bills: Collection;
}

/** An address that ends with the placeholder `{id}`. */
type Numbered = `${string}/{id}`;

/**
 * Returns the store for one kind of application: `draftStore("letterofcredits", { many: "letterOfCreditDTOs", one: "letterOfCredit", key:
 * "id" })`.
 */
export function draftStore<
  Place extends keyof Forms,
  Many extends string,
  One extends string,
  Form extends TradeApplication = Forms[Place],
  Sent extends object = OrNull<Forms[Place]>,
>(address: Place, { many, one, key }: ShelfNames<NoInfer<Form>, Many, One>): DraftStore<Form> {
  const all = { url: address };
  const places = { TEMPLATE: { url: `${address}/templates` }, DRAFT: { url: `${address}/drafts` } } as const;
  const idOf = (form: Partial<Form>) => form[key] as string | undefined;
  const list = (state: SavedState) => fetchList<ListedApplication<Form>, string>(many, { ...places[state], throttle: false });
  /** Finds the record that was last saved under this name. */
  const findSaved = async ({ state, name }: Form) => {
    const found = (await unlessFailed(() => list(state as SavedState), [])).filter((one) => one.name === name);
    return found.toSorted((a, b) => (a.lastUpdatedDate ?? "").localeCompare(b.lastUpdatedDate ?? "")).at(-1);
  };
  return {
    idOf,
    list,
    read: (state, id) =>
      fetchRecord<Form, Numbered>(
        one,
        { url: `${places[state].url}/{id}` as const, lists: ["goods", "document", "bankGuaranteeContract"] },
        { id },
      ),
    async add(form) {
      const answer = await baseService.add<Record<string, Partial<Form> | undefined>, string>({
        ...all,
        dedupeKey: [],
        body: emptyToNull(form) as object as Sent,
      });
      return idOf(answer[one] ?? {}) ?? idOf((await findSaved(form)) ?? {});
    },
    change: (id, form) =>
      baseService.update<object, Numbered>(
        { url: `${address}/{id}` as const, body: { ...emptyToNull(form), [key]: id } as object as Sent },
        { id },
      ),
    remove: (state, id) =>
      baseService.remove<Resulting, Numbered>(
        { url: `${address}/{id}` as const, recordUrl: `${places[state].url}/{id}`, saysResult: true },
        { id },
      ),
  };
}

/** Lists the documents of an application. They are stored under the application's number, which a draft doesn't have yet. */
export async function fetchApplicationDocuments({ applicationNumber }: TradeApplicationEntry): Promise<readonly AttachedDocument[]> {
  if (!applicationNumber) return [];
  const documentDTOs: AttachedDocument[] = await fetchOnlyList(
    { url: "tradeApplications/{applicationNumber}/documents" },
    { applicationNumber },
  );
  return documentDTOs;
}

/** The kinds of goods that the bank knows. */
export const fetchGoodsTypes = () => enumeration("goodsType");
