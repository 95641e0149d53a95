import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";

export interface StatementPeriod {
  fromDate: string;
  toDate: string;
}

export interface StatementRequest extends StatementPeriod {
  accountId: Identifier;
}

/** How the customer gets the statement: to download, or by post to the registered address. */
export type Medium = "ELECTRONIC" | "PHYSICAL";

export const requestStatement = ({ accountId, ...period }: StatementRequest, medium: Medium): Promise<Answer> =>
  baseService.add(
    { url: "accounts/{accountId}/statementRequests", dedupeKey: [period.fromDate, period.toDate, medium], body: { ...period, medium } },
    { accountId: accountId.value },
  );
