import { observable, runInAction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { unlessLate } from "@/base-models/calls/unless-late";
import { emptyToNull } from "@/base-models/left-out";
import { localCurrency, rounded } from "@/base-models/money";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier, Tenure } from "@/base-models/values";
import { type Account, type AccountModule, type Banking, bankingOf } from "@/records/accounts";
import { fetchBank } from "@/records/banks";
import { findBranch } from "@/records/branches";
import type { Branch, PostalAddress } from "@/records/locations";
import { isRupee } from "@/resources/bank";

/** What the bank tells of a record beyond its own fields, by name. */
export interface ExtendedRecord {
  dictionaryArray?: { nameValuePairDTOArray?: { name?: string; genericName?: string; value: string }[] }[];
}

export const extendedField = ({ dictionaryArray }: ExtendedRecord, wanted: string): string | undefined =>
  dictionaryArray
    ?.flatMap(({ nameValuePairDTOArray = [] }) => nameValuePairDTOArray)
    .find(({ name, genericName }) => name === wanted || genericName === wanted)?.value;

/** A term or recurring deposit as the bank lists it. */
export interface Deposit extends Account, ExtendedRecord {
  type: "TRD" | (string & {});
  status: "ACTIVE" | "MATURED" | "CLOSED" | (string & {});
  currentPrincipalAmount: Amount;
  depositNumber?: string;
  nomineeRegistered?: boolean;
  productDTO: NonNullable<Account["productDTO"]> & { name: string };
}

export interface DepositHolder {
  partyName: string;
  partyId: Identifier;
  /** With one of these he holds it first, with any other together with him who does. */
  relationship: "JAF" | "JOF" | (string & {});
}

/** With what only the deposit's own address tells. */
export interface DepositDetails extends Deposit {
  interestRate: number;
  maturityAmount: Amount;
  openingDate?: string;
  tenure?: Tenure;
  rollOverType: "A" | "I" | "P" | "S" | "T" | (string & {});
  rollOverAmount?: Amount;
  parties?: DepositHolder[];
  /** Of a recurring deposit. */
  installmentDetails?: { installmentAmount: Amount; noOfPaidInstallments?: number; nextInstallmentDate?: string };
  charges?: Amount;
  topUpUnit?: Amount;
  maximumTopUp?: Amount;
  valueDate?: string;
  accruedInterest?: Amount;
  lastInterestAccrualDate?: string;
  certificateNumber?: string;
}

/** What the bank makes of a new deposit. One that was opened has a number. */
export interface PlannedDeposit extends Pick<DepositDetails, "interestRate" | "maturityAmount" | "maturityDate" | "parties"> {
  id?: Identifier;
  /** All that it earns. */
  interestAmount?: Amount;
}

export interface DepositAnswer extends ExtendedRecord {
  termDepositDetails: DepositDetails;
}

/** A deposit's own address leaves out what its list tells, such as its currency and the product's name. Whose it is, its holders tell. */
async function whole(deposit: Deposit): Promise<DepositAnswer> {
  const url = deposit.module === "RD" ? "accounts/deposit/{accountId};module=RD" : "accounts/deposit/{accountId}";
  const { termDepositDetails: details, ...more }: DepositAnswer = await baseService.fetchWidget(
    { url, mockedUrl: `${samples}/td-details` },
    { accountId: deposit.id.value },
  );
  const dictionaryArray = [deposit, details].flatMap((record) => record.dictionaryArray ?? []);
  const [first] = details.parties ?? [];
  return {
    ...more,
    termDepositDetails: { partyId: (depositHoldersOf(details.parties).primary ?? first)?.partyId, ...details, ...deposit, dictionaryArray },
  };
}

const samples = "design-dashboard/data/term-deposits";

/** The customer's deposits, of one kind or all. */
export const fetchDeposits = (module?: "CON" | "RD" | ("CON" | "ISL")[], noDepositNumber?: true): Promise<Deposit[]> =>
  fetchList("accounts", { url: "accounts/deposit", query: { module, noDepositNumber }, mockedUrl: `${samples}/td-accounts-overview` });

async function fetchOne(accountId: string, module?: "RD"): Promise<DepositAnswer> {
  const listed = (await fetchDeposits()).find(({ id }) => id.value === accountId);
  return whole(listed ?? ({ id: { value: accountId, displayValue: "" }, module } as Deposit));
}

export const fetchDeposit = (accountId: string): Promise<DepositAnswer> => fetchOne(accountId);

export const fetchRecurringDeposit = (accountId: string): Promise<DepositAnswer> => fetchOne(accountId, "RD");

/** The customer's term deposits, for widgets: those that hold money, also where it couldn't be paid out at their end, or those that are closed. */
export const fetchTermDeposits = async (wanted?: "CLOSED"): Promise<readonly Deposit[]> =>
  (await fetchDeposits()).filter(({ module, status }) => module !== "RD" && (status === "CLOSED") === (wanted === "CLOSED"));

/** The term deposits with their rates, their holders and what they grow to. */
export const fetchWholeDeposits = async (status?: "CLOSED"): Promise<readonly DepositDetails[]> =>
  Promise.all((await fetchTermDeposits(status)).map(async (deposit) => (await whole(deposit)).termDepositDetails));

/** A deposit with what its own address tells, if that could be read. */
export type ListedDeposit = Deposit & Partial<DepositDetails>;

/** The term deposits for a list that sums nothing up: one that can't be read as a whole stands there as the bank lists it. */
export const fetchListedDeposits = async (status?: "CLOSED"): Promise<readonly ListedDeposit[]> =>
  Promise.all(
    (await fetchTermDeposits(status)).map(async (deposit) => (await unlessLate(() => whole(deposit)))?.termDepositDetails ?? deposit),
  );

/** Those of one kind that hold money. */
export const fetchTermDepositsOf = async (banking: Banking): Promise<readonly DepositDetails[]> =>
  (await fetchWholeDeposits()).filter((deposit) => bankingOf(deposit) === banking);

/** The rate steps of a product: from each length of time on a deposit bears the step's rate. */
export interface DepositRateStep {
  years: number;
  months: number;
  days: number;
  rate: number;
}

export interface DepositProduct {
  productId: string;
  name: "RD BRIMORA RUPELLIA EX STF SR CTZN" | (string & {});
  module: AccountModule;
  tenureParameter: { minTenure: Tenure; maxTenure: Tenure };
  amountParameters: { currency: string; minAmount: { amount: number }; maxAmount: { amount: number } }[];
  tdinterestRate?: { slabs: { interestRateList: DepositRateStep[] }[] };
}

export async function fetchDepositRates(productId: string, module: DepositProduct["module"]): Promise<readonly DepositRateStep[]> {
  const [product]: DepositProduct[] = await fetchList(
    "tdProductDTOList",
    {
      url: "products/deposit/{productId}/interestRates",
      query: { accountModule: module },
      lists: ["amountParameters", "tdinterestRate.slabs", "tdinterestRate.slabs.interestRateList"],
    },
    { productId },
  );
  return product?.tdinterestRate?.slabs[0]?.interestRateList ?? [];
}

const primaryHolders = ["JAF", "JOF"];

/** Who holds a deposit first, and who holds it with him. */
export function depositHoldersOf(parties: readonly DepositHolder[] = []): { primary?: DepositHolder; others: DepositHolder[] } {
  return {
    primary: parties.findLast(({ relationship }) => primaryHolders.includes(relationship)),
    others: parties.filter(({ relationship }) => !primaryHolders.includes(relationship)),
  };
}

/** What is in a deposit, also where it secures a loan and isn't available. */
export const depositBalanceOf = ({ currentPrincipalAmount, availableBalance }: Deposit) => currentPrincipalAmount ?? availableBalance;

/** What a deposit is worth in the bank's own currency, if it is kept in that. Banks in India tell it of others, too. */
export function depositWorth(deposit: Deposit): Amount | undefined {
  const currency = localCurrency();
  const inRupees = isRupee(currency) && extendedField(deposit, "inrequivalent");
  const amount = inRupees ? Number(inRupees) : deposit.currencyCode === currency ? depositBalanceOf(deposit)?.amount : undefined;
  return amount === undefined ? undefined : { amount: rounded(amount, currency), currency };
}

/** Of residents, of people who came back or live abroad, in foreign currency. */
export type DepositProductType = "CON" | "RFC" | "FCNR" | "NRE" | "NRO";

interface ProductCriteria {
  productModule: string;
  depositProductType?: DepositProductType;
  productCurrency?: string;
}

export const findDepositProducts = <Product extends Pick<DepositProduct, "amountParameters"> = DepositProduct>(
  criteria: ProductCriteria,
): Promise<readonly Product[]> =>
  fetchList("tdProductDTOList", {
    url: "products/deposit",
    query: { ...criteria },
    lists: ["amountParameters", "tdinterestRate.slabs", "tdinterestRate.slabs.interestRateList"],
  });

/** The products of a type, in one currency where that matters. */
export const fetchDepositProducts = (productType: DepositProductType, currency = ""): Promise<readonly DepositProduct[]> =>
  findDepositProducts({ productModule: "TD", depositProductType: productType, productCurrency: currency });

/** An own account, any other at this bank, or one at another bank. */
export type PayoutType = "O" | "I" | "E";

/** Principal or interest. */
export type PayoutComponent = "P" | "I";

/** Where a deposit's money goes, as the bank keeps it. */
export interface PayoutInstruction {
  id?: string;
  type: PayoutType;
  accountId?: Identifier;
  account?: string;
  branchId?: string | null;
  percentage: number;
  payoutComponentType: PayoutComponent;
  beneficiaryName?: string | null;
  bankName?: string | null;
  address?: Partial<PostalAddress>;
  networkType?: string | null;
  clearingCode?: string | null;
}

/** What a closed deposit yielded. */
interface DepositClosure {
  date: string;
  redemptionAmount: Amount;
  charges: Amount;
  netCreditAmt: Amount;
  interestAmount?: Amount;
  interestRate?: number;
}

/** Of some old deposits the bank no longer knows it. */
export const fetchDepositClosure = (accountId: string): Promise<DepositClosure | undefined> =>
  fetchRecord("redemptionDetailDTO", { url: "accounts/deposit/{accountId}/redemptions", optional: true }, { accountId });

export interface DepositRedemption {
  redemptionId?: string | null;
  partyId?: string | null;
  accountId: Identifier;
  module?: Account["module"];
  /** In full or in part. */
  typeRedemption: "F" | "P";
  redemptionAmount: Amount;
  maturityAmount?: Amount;
  charges?: Amount;
  netCreditAmt?: Amount;
  date?: string | null;
  revisedPrincipalAmount?: Amount;
  revisedMaturityAmount?: Amount;
  revisedInterestRate?: number;
  payoutInstructions?: PayoutInstruction[];
}

const noAmount = { amount: null, currency: null };

/** The bank's record of a way to pay has all of these, also where a way needs none of them. */
export const noPayout = {
  id: "",
  accountId: { value: "", displayValue: "" },
  account: "",
  branchId: "",
  beneficiaryName: "",
  bankName: "",
  address: { line1: "", line2: "", city: "", country: "" },
  clearingCode: "",
  networkType: "",
};

/** The bank's record of a redemption, with what isn't reckoned or asked for yet. */
export const wholeRedemption = (redemption: DepositRedemption) =>
  emptyToNull({
    redemptionId: null,
    partyId: null,
    date: null,
    maturityAmount: noAmount,
    netCreditAmt: noAmount,
    charges: noAmount,
    revisedPrincipalAmount: noAmount,
    revisedMaturityAmount: noAmount,
    revisedInterestRate: 0,
    payoutInstructions: [{ ...noPayout, type: null, percentage: 100, payoutComponentType: null }], // nobody has said yet where to
    ...redemption,
  });

export interface RedeemedDeposit extends Answer {
  redemptionDetail?: { redeemReferenceNo: string }[];
}

/** What the bank makes of it, before anything is redeemed. */
export async function fetchDepositRedemption(redemption: DepositRedemption): Promise<DepositRedemption> {
  const { redemptionDetailDTO }: { redemptionDetailDTO: Omit<DepositRedemption, "payoutInstructions"> } = await baseService.add(
    { url: "accounts/deposit/{accountId}/penalities", body: wholeRedemption(redemption), readOnly: true },
    { accountId: redemption.accountId.value },
  );
  return { ...redemptionDetailDTO, payoutInstructions: redemption.payoutInstructions };
}

export const redeemDeposit = (redemption: DepositRedemption): Promise<RedeemedDeposit> =>
  baseService.add(
    { url: "accounts/deposit/{accountId}/redemptions?simulation=false", body: wholeRedemption(redemption) },
    { accountId: redemption.accountId.value },
  );

/** Has the bank only reckon what a new deposit would come to. */
export const onlyReckon = {
  /** "Y": the rate and the amount at maturity are told, and nothing is opened or kept, nor is anybody asked to approve it. Without it, it is. */
  "X-Validate-Only": "Y",
} as const;

interface MappedProduct {
  productId: string;
  minAmount?: Amount;
  maxAmount?: Amount;
}

/** Which products a segment of customers may choose from. */
export interface SegmentProductMapping {
  userSegmentId: string;
  /** Term or recurring deposits. */
  productType: "TD" | "RD";
  version?: number;
  productIds?: MappedProduct[];
}

export type MappedProducts = Pick<SegmentProductMapping, "version" | "productIds">;

/** Not every bank tells one. */
export const fetchProductMapping = (category: string, productType?: string): Promise<MappedProducts | undefined> =>
  fetchRecord(
    "userSegmentProductMapDTO",
    { url: "userSegmentProductMap/{category}", query: { productType }, version: "cz/v1", optional: true },
    { category },
  );

/** A payout instruction with the branch or bank that it pays to. */
export interface KnownPayout extends PayoutInstruction {
  branchName?: string;
  branchAddress?: Partial<PostalAddress>;
}

async function completePayout(instruction: KnownPayout): Promise<void> {
  const { type, networkType, clearingCode, branchId } = instruction;
  const bank = type === "E" ? await fetchBank({ network: "IFSC", codeType: networkType ?? undefined }, clearingCode!) : undefined;
  const branch = bank ? undefined : await findBranch(branchId);
  runInAction(() => {
    instruction.branchName = bank?.name ?? branch?.branchName;
    instruction.branchAddress = bank?.branchAddress ?? branch?.branchAddress?.postalAddress;
  });
}

/** Where a deposit's money goes, as it was instructed. */
export const fetchPayoutInstructions = (accountId: string, module?: string): Promise<PayoutInstruction[]> =>
  fetchList(
    "payOutInstructions",
    {
      url:
        module === "RD" ? "accounts/deposit/{accountId}/payOutInstructions;module=RD" : "accounts/deposit/{accountId}/payOutInstructions",
      showMessage: false,
    },
    { accountId },
  );

/** Nobody waits for the branch of each, which is added once it is known: the account itself tells enough. */
export async function fetchPayouts(accountId: string, module?: string): Promise<readonly KnownPayout[]> {
  const payouts = observable<KnownPayout>(await fetchPayoutInstructions(accountId, module));
  for (const one of payouts) void unlessFailed(() => completePayout(one));
  return payouts;
}

export interface KnownDeposit extends DepositAnswer {
  payouts?: readonly KnownPayout[];
  closure?: DepositClosure;
  /** Where it is kept. */
  branch?: Branch;
}

/** A deposit with where it pays to and, once it is closed, what it yielded. Its branch is added once it is known, too. */
export async function fetchKnownDeposit(accountId: string, module?: string): Promise<KnownDeposit> {
  const [answer, payouts] = await Promise.all([
    (module === "RD" ? fetchRecurringDeposit : fetchDeposit)(accountId),
    unlessLate(() => fetchPayouts(accountId, module), []),
  ]);
  const { status, branchCode } = answer.termDepositDetails;
  const closure = status === "CLOSED" ? await fetchDepositClosure(accountId) : undefined;
  const deposit: KnownDeposit = observable({ ...answer, payouts, closure, branch: undefined }, {}, { deep: false });
  void findBranch(branchCode).then((branch) => runInAction(() => Object.assign(deposit, { branch })));
  return deposit;
}

/** What closing a deposit today would yield. */
interface ClosingFigures {
  tdInterestAmount: number;
  tdFinalRedeemAmount: number;
  interestPenalty: number;
  netInterest: number;
  actualTermMonths: string;
  actualTermDays: string;
}

export interface ClosingTerms {
  preclosureAmt: number;
  interestAmt: number;
  interestRate: number;
}

export const fetchClosingFigures = (accountId: string): Promise<ClosingFigures> =>
  baseService.fetch({ url: "tdredeem/{accountId}", version: "cz/v1" }, { accountId });

export const fetchClosingTerms = (accountId: string): Promise<ClosingTerms> =>
  baseService.fetch({ url: "tdredeem/{accountId}/closure", version: "cz/v1" }, { accountId });

/** What becomes of a deposit when it matures: it ends, or principal and earnings, the principal, an amount or the earnings are renewed. */
export type MaturityInstruction = "A" | "I" | "P" | "S" | "T" | "N";

export interface MaturityRequest {
  rollOverType: MaturityInstruction;
  rollOverAmount?: Amount;
  payoutInstructions?: PayoutInstruction[];
}

export interface DepositAmendment extends MaturityRequest {
  id: Identifier;
  module?: Account["module"];
}

export const oneDeposit = { url: "accounts/deposit/{accountId}" } as const;

export const amendTD = ({ value: accountId }: Identifier, amendment: Partial<DepositAmendment>): Promise<Answer> =>
  baseService.update({ ...oneDeposit, body: emptyToNull(amendment) }, { accountId });
