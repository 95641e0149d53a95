import type { ServerMessage } from "@/base-models/request";

/** What became of a call: whether the bank did what it asks for. */
export type Outcome = "made" | "refused" | "unknown";

/** The status of a call that has failed: whoever looks at it learns what became of the call, also where the bank has answered 200. */
export const failureStatus = (status: number, outcome: Outcome): number =>
  status && status < 400 ? (outcome === "refused" ? 400 : 502) : status;

interface Status {
  result?: string;
  referenceNumber?: string;
  errorCode?: string;
  message?: ServerMessage;
}

/** An answer's own words for its outcome. Hosts behind the bank's server have theirs, and what stands between may send anything. */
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
 * Reads how a call ended. A write that the bank has answered is made, or waits for an approver, unless the answer says otherwise: in the bank's
 * own words or in those of its hosts. What a gateway or anybody else says in the bank's place leaves open whether it was done. What only asks is
 * answered by what it brings, also where that is nothing.
 */
export function outcomeOfReply(status: number, record: object = {}, asks = false): Outcome {
  if (status === 204 || (status >= 400 && status < 500 && status !== 408)) return "refused";
  // Whoever fails half-way may have done it, whatever reason is given.
  if (status < 200 || status >= 300) return "unknown";
  const report = record as Told;
  const { result } = report.status ?? {};
  if (`${report.paramForRU}`.includes("ERROR") || report.refLinks?.[0]?.rel === "FAILURE" || /^(fail|error|reject)/i.test(`${result}`))
    return "refused";
  if (isHostsNo(report)) return "refused";
  if (Array.isArray(report.batchDetailResponseDTOList)) return "made"; // its parts tell of themselves
  const { message, status: _, ...rest } = report;
  const kinds = [message, report.status?.message].filter(isReason).map(({ type = "" }) => `${type}`.toUpperCase());
  const isError = kinds.includes("ERROR");
  const isDone = saysDone(report);
  if (asks) return isError && saysNothing(rest) ? "refused" : isDone || !isReport(record) ? "made" : "unknown";
  if (isDone !== true && !result && (isError || kinds.includes(""))) return "refused";
  if (isDone === false || isError || hasFault(report)) return "unknown";
  return isDone || !isReport(record) ? "made" : "unknown";
}

/** Whether the bank or one of its hosts says that something was done; undefined where none has a word for it in the answer. */
function saysDone({ status, responseCode, statusMsg, reKYCUpdateResponse, jsonNode, transactionAction }: Told): boolean | undefined {
  if (transactionAction?.transactionDTO || status?.message?.code === "0") return true;
  if (status?.result) return /^success/i.test(status.result);
  if (responseCode !== undefined) return !!statusMsg;
  if (reKYCUpdateResponse) return reKYCUpdateResponse.status?.errorCode === "0";
  return jsonNode?.invoiceList && !!jsonNode.invoiceList[0]?.invoiceRefNo;
}

/** Whether one of the bank's hosts says that it has not done it. */
const isHostsNo = ({ responseCode, statusMsg, reKYCUpdateResponse, jsonNode }: Told): boolean =>
  (!!responseCode && !!statusMsg && `${responseCode} ${statusMsg}` !== "000 Success") ||
  (reKYCUpdateResponse?.status?.errorCode ?? "0") !== "0" ||
  (!!jsonNode?.message && !jsonNode.invoiceList);

/** The bank's own form of a reason. */
const isReason = (message?: ServerMessage): message is ServerMessage =>
  !!(message?.code ?? message?.errorCode ?? message?.detail ?? message?.errorMessage ?? message?.validationError);

/** Whether an answer names a fault, or what it brings has failed. */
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

/** The words that make up the names in a report about a call, such as `errorCode`, `http_status`, `faultstring` or `moreInformation`. */
const ofReports =
  /^(errors?|err|faults?|exception|fail(ure|ed)?|http|status|code|no|messages?|msg|text|string|desc(ription)?|details?|reason|cause|title|type|severity|level|category|source|request|response|correlation|trace|id|time(stamp)?|date|path|instance|method|ur[il]|more|info(rmation)?|help|support|retry|after|result|success(ful)?|ok|[_-])+$/i;
const ofFailures = /err|fault|exception|fail|mess|msg|reason|code|status|result|success|^ok$/i;

/**
 * Whether an answer only reports what became of the call, as a gateway does in the bank's place: it brings nothing of what was asked for. An
 * answer without any member brings nothing either, but nobody reports that way.
 */
function isReport(record: object): boolean {
  const names = Object.keys(record).filter((name) => typeof record[name as never] !== "function");
  return !Array.isArray(record) && names.some((name) => ofFailures.test(name)) && !isOwn(record) && saysOnlyThat(record);
}

/** Only the bank answers with a reference or a title under `status`, which may be all that it says. */
const isOwn = ({ status }: Told): boolean =>
  !isReason(status?.message) && (!!status?.referenceNumber || (typeof status?.message === "object" && !!status.message));

const saysOnlyThat = (value: unknown): boolean =>
  typeof value !== "object" ||
  value === null ||
  (Array.isArray(value)
    ? value.length > 0 && value.every(saysOnlyThat)
    : Object.entries(value).every(([name, one]) => typeof one === "function" || (ofReports.test(name) && saysOnlyThat(one))));
