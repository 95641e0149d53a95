import { format, formatDate } from "@/base-models/formatters";
import { makerWithId } from "@/base-models/maker-with-id";
import { askUser } from "@/base-models/questions";
import type { FailedCall, PendingRequest } from "@/base-models/request";
import { nls } from "@/resources/nls/service-base";

/** The bank's response to a request that may be a mistaken repetition of others that await approval. */
interface Alike {
  transactionDTOs?: PendingRequest[];
}

const alikeOf = ({ responseJSON }: Pick<FailedCall, "responseJSON">) => (responseJSON as Alike | undefined)?.transactionDTOs ?? [];

export const isAlike = (reply: Pick<FailedCall, "status" | "responseJSON">): boolean => reply.status === 409 && alikeOf(reply).length > 0;

/** Asks whether to send a request although this user, or another one, has already made the same one. */
export const wantedTwice = (reply: Pick<FailedCall, "responseJSON">): Promise<boolean> => {
  const said = alikeOf(reply).map((request) =>
    format(nls.askedBefore, {
      name: makerWithId(request),
      date: formatDate(request.creationDate, "dateTimeFormat"),
      reference: request.transactionId,
    }),
  );
  return askUser(nls.sendTwice, [...said, nls.wantTwice].join(" "));
};
