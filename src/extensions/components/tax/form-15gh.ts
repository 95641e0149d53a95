/*
 * Wraps the requests for Form 15G/H. A declaration goes through them in a fixed order:
 * `fetchTaxForm` begins it and yields the `reqId`, `holdForm` has it checked under that ID, and
 * `confirmFormFill` submits it. The same ID then gets the acknowledgement. The other functions
 * read the choices and find or download declarations that are already filed.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Answer, Numbered } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { DeclaredTaxForm, FiledTaxForm, TaxFormDeposit } from "@/records/tax-forms";

interface FormChoice {
  code: string;
  description: string;
}

export interface Choices {
  financialYears?: FormChoice[];
  exemptionTypes?: FormChoice[];
  assessmentYears?: FormChoice[];
}

/**
 * The number is optional, because the request for it may fail without stopping the form.
 */
interface Declarant {
  panNumber?: string;
}

/** The declaration that the bank has prepared, with the declarant's details. `reqId` identifies it in the following requests. */
export interface TaxForm extends Declarant {
  reqId: string;
  partyId: string;
  name: string;
  dateOfBirth?: string;
  tanNumber: string;
  exemptionLimit: Amount;
  deposits?: TaxFormDeposit[];
}

const version = "cz/v1";

export const fetchChoices = (): Promise<Choices> => baseService.fetch({ url: "form15gh/selectForm", version });

const fetchPANDetails = (): Promise<Declarant> => baseService.fetch({ url: "viewForm26", version });

export async function fetchTaxForm(finYear: string, exemptionType: string): Promise<TaxForm> {
  // Not awaited yet, so that the request for the PAN runs at the same time.
  const begun: Promise<TaxForm> = baseService.add({
    url: "form15gh/fetchDetails",
    version,
    body: { finYear, exemptionType },
    readOnly: true,
  });
  // If the PAN can't be read, it stays undefined. If the form can't be read, the whole call fails,
  // as nothing can be declared without its `reqId`.
  const [form, { panNumber }] = await Promise.all([begun, unlessFailed(fetchPANDetails, {} as Declarant)]);
  return { ...form, panNumber };
}

/** Sends the form to the bank, which checks it and keeps it until it's confirmed. Returns it with the values that the bank has added. */
export async function holdForm(reqId: string, declared: DeclaredTaxForm): Promise<DeclaredTaxForm> {
  // Takes the parts that describe the response out of the answer, so that they don't get into the
  // declaration that is confirmed later.
  const {
    status: _,
    getResponseStatus: _1,
    getResponseHeader: _2,
    ...verified
  }: Answer<Partial<DeclaredTaxForm> & Numbered> = await baseService.update(
    { url: "form15gh/verify/{reqId}", version, body: declared, repeatable: true },
    { reqId },
  );
  // The bank's values win over the entered ones; a field that it doesn't return keeps what was
  // declared.
  return { ...declared, ...verified };
}

/**
 * Shared with the form, which looks for pending approvals at this same endpoint.
 */
export const confirmedForm = { url: "form15gh/confirm/{reqId}", version } as const;

export const confirmFormFill = (reqId: string, declared: DeclaredTaxForm): Promise<Answer<{ uin?: string }>> =>
  baseService.patch({ ...confirmedForm, body: declared }, { reqId });

export const fetchPDF = (reqId: string): Promise<void> =>
  baseService.downloadFile({ url: "form15gh/dnldForm15GHAck/{reqId}?media=application/pdf&mediaformat=pdf", version }, { reqId });

export const fetchFormYear = (): Promise<readonly FormChoice[]> => fetchList("financialYears", { url: "form15gh/searchForm", version });

/**
 * An empty `uin` is left out of the body, so that the year alone decides. An answer without
 * `forms` gives an empty list.
 */
export const fetchRecords = async (finYear: string, uin: string): Promise<readonly FiledTaxForm[]> => {
  const { forms = [] }: { forms?: FiledTaxForm[] } = await baseService.add({
    url: "form15gh/listForms",
    version,
    body: { finYear, ...(uin && { uin }) },
    readOnly: true,
  });
  return forms;
};

export const downloadRecords = ({ finYear, uin }: FiledTaxForm): Promise<void> =>
  baseService.downloadFile({
    url: "form15gh/dnldForm15GH",
    query: { finyear: finYear, uin, media: "application/pdf", mediaformat: "pdf" },
    version,
  });
