/*
 * Joins the amount writer and the input rules into one default export.
 */
import type { Overrides } from "@/base-models/overrides";
import { amountWriter } from "./amounts";
import { validations } from "./quma-locale";

/**
 * `satisfies` checks the shape against Overrides but keeps the members' own narrower types.
 */
export default { amountWriter, validations } satisfies Overrides;
