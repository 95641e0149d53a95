/*
 * Builds the sweep-in screen without a task code. Links of one batch share their URL, so the
 * provider's number serves as `dedupeKey`.
 */
import { baseService } from "@/base-models/service-base";
import { sweepInScreen } from "./sweep-in-instruction";

export default sweepInScreen({
  link: (accNum, providerAccountId) =>
    baseService.add(
      { url: "accounts/demandDeposit/{accNum}/sweepInInstructions", dedupeKey: [providerAccountId.value], body: { providerAccountId } },
      { accNum },
    ),
});
