import type { ServerMessage } from "@/base-models/request";

/** The outcome of a call: "made" if the bank has carried it out, or if it awaits approval. */
export type Outcome = "made" | "refused" | "unknown";

/** Returns the status of a failed call. If the bank responded with success, it becomes 400 for a refusal and 502 for an unknown outcome. */
export const failureStatus = (status: number, outcome: Outcome): number =>
  status && status < 400 ? (outcome === "refused" ? 400 : 502) : status;

interface Status {
  result?: string;
  referenceNumber?: string;
  errorCode?: string;
  message?: ServerMessage;
}

/**
 * The members in which a response may state its outcome. Hosts behind the bank's server use their own, and gateways in between may send
 * anything.
 */
interface Told {
  status?: Status;
  message?: ServerMessage;
  paramForRU?: string;
  refLinks?: { rel: string }[];
  responseCode?: string;
  statusMsg?: string;
  reKYCUpdateResponse?: { status?: Status };
  jsonNode?: { invoiceList?: { invoiceRefNo?: string }[]; message?: string };
  transactionAction?: { transactionDTO?: object };
  batchDetailResponseDTOList?: unknown[];
}

/**
 * Reads the outcome of a call from its response. A write that the bank has answered was carried out, or awaits approval, unless the
 * response says otherwise, in the bank's own form or in that of its hosts. If a gateway or another server responded instead, the outcome is
 * unknown. For a read (`asks`), a response that isn't just an error counts as a success, even if it's empty.
 */
export function outcomeOfReply(status: number, record: object = {}, asks = false): Outcome {
  if (status === 204 || (status >= 400 && status < 500 && status !== 408)) return "refused";
  // A server that fails halfway may have carried out the call, whatever reason it gives.
  if (status < 200 || status >= 300) return "unknown";
  const report = record as Told;
  const { result } = report.status ?? {};
  if (`${report.paramForRU}`.includes("ERROR") || report.refLinks?.[0]?.rel === "FAILURE" || /^(fail|error|reject)/i.test(`${result}`))
    return "refused";
  if (isHostsNo(report)) return "refused";
  if (Array.isArray(report.batchDetailResponseDTOList)) return "made"; // each part has an outcome of its own
  const { message, status: _, ...rest } = report;
  const kinds = [message, report.status?.message].filter(isReason).map(({ type = "" }) => `${type}`.toUpperCase());
  const isError = kinds.includes("ERROR");
  const isDone = saysDone(report);
  if (asks) return isError && saysNothing(rest) ? "refused" : isDone || !isReport(record) ? "made" : "unknown";
  if (isDone !== true && !result && (isError || kinds.includes(""))) return "refused";
  if (isDone === false || isError || hasFault(report)) return "unknown";
  return isDone || !isReport(record) ? "made" : "unknown";
}

/** Returns whether the bank or one of its hosts says that the call was carried out. Undefined if the response doesn't mention it. */
function saysDone({ status, responseCode, statusMsg, reKYCUpdateResponse, jsonNode, transactionAction }: Told): boolean | undefined {
  if (transactionAction?.transactionDTO || status?.message?.code === "0") return true;
  if (status?.result) return /^success/i.test(status.result);
  if (responseCode !== undefined) return !!statusMsg;
  if (reKYCUpdateResponse) return reKYCUpdateResponse.status?.errorCode === "0";
  return jsonNode?.invoiceList && !!jsonNode.invoiceList[0]?.invoiceRefNo;
}

/** True if one of the bank's hosts says that it hasn't carried out the call. */
const isHostsNo = ({ responseCode, statusMsg, reKYCUpdateResponse, jsonNode }: Told): boolean =>
  (!!responseCode && !!statusMsg && `${responseCode} ${statusMsg}` !== "000 Success") ||
  (reKYCUpdateResponse?.status?.errorCode ?? "0") !== "0" ||
  (!!jsonNode?.message && !jsonNode.invoiceList);

/** True if a message gives a reason in the bank's own form. */
const isReason = (message?: ServerMessage): message is ServerMessage =>
  !!(message?.code ?? message?.errorCode ?? message?.detail ?? message?.errorMessage ?? message?.validationError);

/** True if a response names an error, or if one of its records has failed. */
const hasFault = (record: object): boolean =>
  Object.entries(record).some(([name, value]) =>
    name === "status"
      ? hasFailed(value)
      : /^(errors?|faults?|exceptions?|reason)$/i.test(name)
        ? !saysNothing(value)
        : hasFailed(value?.status),
  );

const hasFailed = (status: unknown): boolean => typeof status === "string" && /^(fail|error)/i.test(status);

const saysNothing = (value: unknown): boolean =>
  value == null ||
  value === "" ||
  typeof value === "function" ||
  (typeof value === "object" && !Array.isArray(value) && Object.values(value).every(saysNothing));

/** The words of which names in error reports consist, such as `errorCode`, `http_status`, `faultstring` or `moreInformation`. */
const ofReports =
  /^(errors?|err|faults?|exception|fail(ure|ed)?|http|status|code|no|messages?|msg|text|string|desc(ription)?|details?|reason|cause|title|type|severity|level|category|source|request|response|correlation|trace|id|time(stamp)?|date|path|instance|method|ur[il]|more|info(rmation)?|help|support|retry|after|result|success(ful)?|ok|[_-])+$/i;
const ofFailures = /err|fault|exception|fail|mess|msg|reason|code|status|result|success|^ok$/i;

/**
 * True if a response only reports the outcome of a call, as gateways do in the bank's place, and contains nothing that was requested. A
 * response without members contains nothing either, but isn't a report.
 */
function isReport(record: object): boolean {
  const names = Object.keys(record).filter((name) => typeof record[name as never] !== "function");
  return !Array.isArray(record) && names.some((name) => ofFailures.test(name)) && !isOwn(record) && saysOnlyThat(record);
}

/**
 * True if the response comes from the bank itself: only the bank sends a reference or a title in `status`, sometimes without anything else.
 */
const isOwn = ({ status }: Told): boolean =>
  !isReason(status?.message) && (!!status?.referenceNumber || (typeof status?.message === "object" && !!status.message));

const saysOnlyThat = (value: unknown): boolean =>
  typeof value !== "object" ||
  value === null ||
  (Array.isArray(value)
    ? value.length > 0 && value.every(saysOnlyThat)
    : Object.entries(value).every(([name, one]) => typeof one === "function" || (ofReports.test(name) && saysOnlyThat(one))));
