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

/** Additional fields of a record, as names and values. */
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
  /** `JAF` or `JOF` for the primary holder, any other code for a joint holder. */
  relationship: "JAF" | "JOF" | (string & {});
}

/** A deposit with details that are only returned for a single deposit. */
export interface DepositDetails extends Deposit {
  interestRate: number;
  maturityAmount: Amount;
  openingDate?: string;
  tenure?: Tenure;
  rollOverType: "A" | "I" | "P" | "S" | "T" | (string & {});
  rollOverAmount?: Amount;
  parties?: DepositHolder[];
  /** Only for recurring deposits. */
  installmentDetails?: { installmentAmount: Amount; noOfPaidInstallments?: number; nextInstallmentDate?: string };
  charges?: Amount;
  topUpUnit?: Amount;
  maximumTopUp?: Amount;
  valueDate?: string;
  accruedInterest?: Amount;
  lastInterestAccrualDate?: string;
  certificateNumber?: string;
}

/** The bank's calculation for a new deposit. It has an ID once the deposit has been opened. */
export interface PlannedDeposit extends Pick<DepositDetails, "interestRate" | "maturityAmount" | "maturityDate" | "parties"> {
  id?: Identifier;
  /** The total interest. */
  interestAmount?: Amount;
}

export interface DepositAnswer extends ExtendedRecord {
  termDepositDetails: DepositDetails;
}

/**
 * Reads a single deposit. The response needn't repeat what the list contains, e.g. the currency and the product's name. If it doesn't
 * contain the party, that's the primary holder.
 */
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

/**
 * Reads the customer's term deposits, without recurring ones: either the closed ones or all others, including matured deposits whose money
 * couldn't be paid out.
 */
export const fetchTermDeposits = async (wanted?: "CLOSED"): Promise<readonly Deposit[]> =>
  (await fetchDeposits()).filter(({ module, status }) => module !== "RD" && (status === "CLOSED") === (wanted === "CLOSED"));

/** Reads the term deposits with their interest rates, holders and maturity amounts. */
export const fetchWholeDeposits = async (status?: "CLOSED"): Promise<readonly DepositDetails[]> =>
  Promise.all((await fetchTermDeposits(status)).map(async (deposit) => (await whole(deposit)).termDepositDetails));

/** A deposit from the list, with its details if they could be read. */
export type ListedDeposit = Deposit & Partial<DepositDetails>;

/** Reads the term deposits for a list without totals. If a deposit's details can't be read in time, it's returned as the bank lists it. */
export const fetchListedDeposits = async (status?: "CLOSED"): Promise<readonly ListedDeposit[]> =>
  Promise.all(
    (await fetchTermDeposits(status)).map(async (deposit) => (await unlessLate(() => whole(deposit)))?.termDepositDetails ?? deposit),
  );

/** Reads either the conventional or the Islamic term deposits, without closed ones. */
export const fetchTermDepositsOf = async (banking: Banking): Promise<readonly DepositDetails[]> =>
  (await fetchWholeDeposits()).filter((deposit) => bankingOf(deposit) === banking);

/** A step in a product's interest rates: the shortest term for which this rate applies. */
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

/** Separates the primary holder of a deposit from the joint holders. */
export function depositHoldersOf(parties: readonly DepositHolder[] = []): { primary?: DepositHolder; others: DepositHolder[] } {
  return {
    primary: parties.findLast(({ relationship }) => primaryHolders.includes(relationship)),
    others: parties.filter(({ relationship }) => !primaryHolders.includes(relationship)),
  };
}

/** Returns the amount in a deposit, even if it secures a loan and isn't available. */
export const depositBalanceOf = ({ currentPrincipalAmount, availableBalance }: Deposit) => currentPrincipalAmount ?? availableBalance;

/**
 * Returns the value of a deposit in the bank's local currency. Undefined for deposits in other currencies, unless a bank in India returns
 * their value in rupees.
 */
export function depositWorth(deposit: Deposit): Amount | undefined {
  const currency = localCurrency();
  const inRupees = isRupee(currency) && extendedField(deposit, "inrequivalent");
  const amount = inRupees ? Number(inRupees) : deposit.currencyCode === currency ? depositBalanceOf(deposit)?.amount : undefined;
  return amount === undefined ? undefined : { amount: rounded(amount, currency), currency };
}

/**
 * `CON`: for residents, `RFC`: for people who have returned from abroad, `FCNR`, `NRE` and `NRO`: for people who live abroad. `RFC` and
 * `FCNR` are in foreign currencies.
 */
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

/** Lists the deposit products of a type, either in all currencies or only in one. */
export const fetchDepositProducts = (productType: DepositProductType, currency = ""): Promise<readonly DepositProduct[]> =>
  findDepositProducts({ productModule: "TD", depositProductType: productType, productCurrency: currency });

/** `O`: one of the customer's own accounts, `I`: any other account at this bank, `E`: an account at another bank. */
export type PayoutType = "O" | "I" | "E";

/** `P`: principal, `I`: interest. */
export type PayoutComponent = "P" | "I";

/** An instruction for paying out a deposit's money. */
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

/** The final amounts of a deposit that was closed. */
interface DepositClosure {
  date: string;
  redemptionAmount: Amount;
  charges: Amount;
  netCreditAmt: Amount;
  interestAmount?: Amount;
  interestRate?: number;
}

/** Reads the final amounts of a closed deposit. The bank may no longer have those of old deposits. */
export const fetchDepositClosure = (accountId: string): Promise<DepositClosure | undefined> =>
  fetchRecord("redemptionDetailDTO", { url: "accounts/deposit/{accountId}/redemptions", optional: true }, { accountId });

export interface DepositRedemption {
  redemptionId?: string | null;
  partyId?: string | null;
  accountId: Identifier;
  module?: Account["module"];
  /** `F`: in full, `P`: in part. */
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

/** An empty payout instruction. The bank's record always has all of these members, even if a type of payout doesn't need them. */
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

/** Completes the record of a redemption with empty values for everything that hasn't been calculated or entered yet. */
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
    // The payout account hasn't been chosen yet
    payoutInstructions: [{ ...noPayout, type: null, percentage: 100, payoutComponentType: null }],
    ...redemption,
  });

export interface RedeemedDeposit extends Answer {
  redemptionDetail?: { redeemReferenceNo: string }[];
}

/** Calculates the amounts of a redemption. Nothing is redeemed yet. */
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

/** Makes the bank only calculate a new deposit, without opening it. */
export const onlyReckon = {
  /**
   * `Y`: the bank only returns the interest rate and the maturity amount. No deposit is opened or stored, and no approval is requested.
   * Without this header, the deposit is opened.
   */
  "X-Validate-Only": "Y",
} as const;

interface MappedProduct {
  productId: string;
  minAmount?: Amount;
  maxAmount?: Amount;
}

/** The deposit products that customers of a segment can choose from. */
export interface SegmentProductMapping {
  userSegmentId: string;
  /** `TD`: term deposits, `RD`: recurring deposits. */
  productType: "TD" | "RD";
  version?: number;
  productIds?: MappedProduct[];
}

export type MappedProducts = Pick<SegmentProductMapping, "version" | "productIds">;

/** Reads the deposit products that a category of customers can choose from. Some banks don't have such a selection. */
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

/** Reads the payout instructions of a deposit. */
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

/**
 * Reads the payout instructions of a deposit. The name and address of each branch or bank are added later, so that the page needn't wait
 * for them.
 */
export async function fetchPayouts(accountId: string, module?: string): Promise<readonly KnownPayout[]> {
  const payouts = observable<KnownPayout>(await fetchPayoutInstructions(accountId, module));
  for (const one of payouts) void unlessFailed(() => completePayout(one));
  return payouts;
}

export interface KnownDeposit extends DepositAnswer {
  payouts?: readonly KnownPayout[];
  closure?: DepositClosure;
  /** The branch where the deposit is kept. */
  branch?: Branch;
}

/**
 * Reads a deposit with its payout instructions and, if it's closed, its final amounts. The branch is added later, so that the page needn't
 * wait for it.
 */
export async function fetchKnownDeposit(accountId: string, module?: string): Promise<KnownDeposit> {
  const [answer, payouts] = await Promise.all([
    (module === "RD" ? fetchRecurringDeposit : fetchDeposit)(accountId),
    unlessFailed(() => fetchPayouts(accountId, module), []),
  ]);
  const { status, branchCode } = answer.termDepositDetails;
  const closure = status === "CLOSED" ? await fetchDepositClosure(accountId) : undefined;
  const deposit: KnownDeposit = observable({ ...answer, payouts, closure, branch: undefined }, {}, { deep: false });
  void findBranch(branchCode).then((branch) => runInAction(() => Object.assign(deposit, { branch })));
  return deposit;
}

/** The amounts that closing a deposit today would result in. */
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

/**
 * The instruction for when a deposit matures. `A`: it's closed, `I`: principal and interest are renewed, `P`: the principal is renewed,
 * `S`: a special amount is renewed, `T`: the interest is renewed, `N`: no instruction.
 */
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
