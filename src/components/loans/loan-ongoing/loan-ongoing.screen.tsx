/*
 * Shows a card with the number of active loans, which is the length of the fetched list rather
 * than a figure from the bank.
 */
import { reading } from "@/base-models/calls/reading";
import { Card } from "@/framework/elements/api/display/card";
import { screen } from "@/framework/screen";
import { fetchLoans } from "@/records/loans";
import { nls } from "@/resources/nls/loan-analysis";

/** The number of active loans. */
const ongoing = () => ({
  count: reading(async () => (await fetchLoans("ACTIVE")).length),
});

export default screen(ongoing, ({ count }) => <Card title={nls.analysis.summary} count={count.value} />, { reads: "count" });
