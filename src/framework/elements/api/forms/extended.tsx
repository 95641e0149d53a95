import type { ReactNode } from "react";
import type { Answer } from "@/framework/base-models/request";
import type { SectionedRows } from "../display/row-sections";
import type { FlowRules } from "./flow";

interface More<Params, Entered, Request, MoreEntered, MoreRequest> {
  /** What else is entered. */
  start: (params: Params) => MoreEntered;
  /** The sections below the product's. */
  fields: (entered: Entered & MoreEntered, params: Params) => ReactNode;
  /** What else is sent. */
  request?: (entered: Entered & MoreEntered) => MoreRequest;
  /** The rows below the product's. */
  rows?: (request: Request & MoreRequest) => SectionedRows;
}

/** The rules of a product's flow and more to enter, to review and to send: `flow({ ...extended(product, { … }), banner })`. */
export function extended<
  Params extends object,
  Entered extends object,
  Request extends object,
  T extends Answer,
  Lists extends object,
  MoreEntered extends object,
  MoreRequest extends object,
>(
  { rules }: { rules: FlowRules<Params, Entered, Request, T, Lists> },
  more: More<Params, Entered, Request, MoreEntered, MoreRequest>,
): FlowRules<Params, Entered & MoreEntered, Request & MoreRequest, T, Lists> {
  return {
    ...rules,
    start: (params) => ({ ...rules.start(params), ...more.start(params) }),
    fields: (entered, params, lists) => (
      <>
        {rules.fields(entered, params, lists)}
        {more.fields(entered, params)}
      </>
    ),
    request: async (entered) => ({ ...(await rules.request(entered)), ...more.request?.(entered) }) as Request & MoreRequest,
    before: rules.before as FlowRules<Params, Entered, Request & MoreRequest, T, Lists>["before"],
    kept: rules.kept && (async (request) => ({ ...request, ...(await rules.kept!(request)) })),
    rows: (request, lists) => [...rules.rows(request, lists), ...(more.rows?.(request) ?? [])],
  };
}
