import type { ApprovalDecision } from "@/records/transactions";
import { type Send, sampleRequests } from "../data/sample-requests";
import { users } from "../data/users";
import { type TransactionDTO, transactions } from "./approval";
import type { Directory } from "./directory";
import { findOrRefuse } from "./records";
import { refusalAnswer } from "./refusal-answer";
import { resourceOf } from "./request";
import { serve } from "./serve";
import { newTokens, type Session } from "./session";
import { stored } from "./state";

const filed = stored(() => ({ done: undefined as Promise<void> | undefined }));

/**
 * Sends the sample requests for the approvals lists, when these are first requested. They are really sent, so that they contain what the
 * screens send.
 */
export function fileSamples(directory: Directory): Promise<void> {
  filed.done ??= file(directory);
  return filed.done;
}

/** Resolves once no sample request is being sent any more. A reset has to wait for that. */
export const samplesFiled = async (): Promise<void> => filed.done;

async function file(directory: Directory): Promise<void> {
  /** The reference numbers of the samples. Users may send requests in the meantime, which aren't samples. */
  const references = new Set<string | undefined>();
  const send: Send = async (userName, call, body) => {
    const user = findOrRefuse(users, userName, "userName");
    const session: Session = { id: "", user, tokens: new Set(), opened: "", channel: "", lastCall: Date.now(), lastUsed: "" };
    const [method = "", address] = call.split(" ");
    const { nonce } = JSON.parse(newTokens(session)) as { nonce: string[] };
    const place = resourceOf(`http://sample/pern/v1/${address}`, directory);
    const answer = await serve(
      { method, ...place, headers: new Headers({ "x-nonce": nonce[0]! }), body, visit: { session } },
      directory,
    ).catch(refusalAnswer);
    const record = await answer.json();
    if (!answer.ok) console.warn(`A sample request failed: ${userName}, ${call}: ${record.message.detail}`);
    references.add(record.status?.referenceNumber);
    return record;
  };

  const samples: TransactionDTO[] = [];
  for (const { request, daysAgo = 0, decisions = [] } of sampleRequests) {
    references.clear();
    await request(send);
    const made = transactions.filter(({ transactionId }) => references.has(transactionId));
    samples.unshift(...made);
    for (const transaction of made) {
      for (const [userName, action, remarks] of decisions)
        await send(userName, `PATCH transactions/${transaction.transactionId}`, { action: action satisfies ApprovalDecision, remarks });
      const back = (date: string, hours = 0) => new Date(Date.parse(date) - daysAgo * 86_400_000 + hours * 3_600_000).toISOString();
      transaction.valueDate = back(transaction.valueDate);
      transaction.steps.forEach((step, hours) => {
        step.date = back(step.date, hours - transaction.steps.length + 1);
      });
      transaction.creationDate = transaction.steps[0]!.date;
    }
  }
  const others = transactions.filter((transaction) => !samples.includes(transaction));
  transactions.splice(0, transactions.length, ...others, ...samples);
}
