/*
 * Tests the credit facility widgets with answers set through tell, each before the screen that
 * reads it opens. The expected percentages follow from the amounts in those answers.
 */
import { inr } from "@sandbox/data/amounts";
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import type { Facility } from "@/records/facilities";
import { tell } from "@/test/bank";
import { open, rowOf } from "@/test/open";

test("the summaries of facilities and collateral show which share of the total is used", async () => {
  const line = (whole: number, used: number, childFacilities: object[] = []) => ({
    effectiveAmountInBaseCurr: inr(whole),
    utilizedAmountInBaseCurr: inr(used),
    availableAmountInBaseCurr: inr(whole - used),
    childFacilities,
  });
  // The child facility stays out of the totals: 300 and 100 used of 600 and 400 make 40 %. With
  // the child's 200 it would be 600 of 1200, or 50 %.
  tell("GET liability/LB000900/facility", () => ({ facilitydtos: [line(600, 300, [line(200, 200)]), line(400, 100)] }));
  await open("facility-synopsis", { as: "maker" });
  expect(await screen.findByText("40 % Utilized")).toBeVisible();
  expect(screen.getByText("Available Amount (60%)")).toBeVisible();

  const pledged = (value: number, available: number) => ({ collateralValue: inr(value), availableAmount: inr(available) });
  // Of 1000 and 500, 300 and 0 are used, and 300 of 1500 is 20 %.
  tell("GET liability/LB000900/collateral", () => ({ collateraldtos: [pledged(1000, 700), pledged(500, 500)] }));
  await open("collateral-synopsis", { as: "maker" });
  expect(await screen.findByText("20 % Utilized")).toBeVisible();
});

test("the allocation counts facilities by utilisation, even if the bank returns amounts only in its own currency", async () => {
  // Drops the amounts in the facility's own currency, so that the widget has to manage with the
  // remaining fields.
  tell("GET liability/LB000900/facility", ({ facilitydtos }: { facilitydtos: Facility[] }) => ({
    facilitydtos: facilitydtos.map(({ effectiveAmount: _, utilizedAmount: __, availableAmount: ___, currency: ____, ...told }) => told),
  }));
  await open("facility-allocation", { as: "maker" });
  expect(await rowOf(/Letters of Credit LCREDIT_1.*36 % Utilized/)).toBeVisible();
  // The name of the range is followed by its count: one facility lies between 25% and 50%, where
  // the 36 % above belongs.
  expect(screen.getByText("25% - 50%")).toHaveTextContent("25% - 50%1");
});
