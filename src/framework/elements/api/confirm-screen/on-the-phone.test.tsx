import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import type { Answer } from "@/base-models/request";
import { Component, provide } from "@/framework/component";
import { show } from "@/test/show";
import { PrintButton } from "../display/print-button";
import confirmScreen from "./confirm-screen.screen";

const operation = vi.hoisted(() => vi.fn());
vi.mock("@/base-models/device", async (original) => ({ ...(await original<object>()), shellDevice: "ANDROID" }));
vi.mock("@/base-models/platform", async (original) => ({
  ...(await original<object>()),
  getInstance: async () => ({ callBehaviour: operation }),
}));

test("in the phone's app, whose web view can do neither, a payment is shared by the phone and nothing offers to print", async () => {
  provide("confirm-screen", "base", confirmScreen);
  const transactionResponse: Answer = Object.assign({}, { getResponseStatus: () => 200, getResponseHeader: () => null });
  const confirmScreenDetails = [{ label: "Payee", value: "Ravi Menon" }];
  show(
    <>
      <Component name="confirm-screen" family="base" params={{ transactionResponse, transactionName: "Transfer", confirmScreenDetails }} />
      <PrintButton>Print</PrintButton>
    </>,
  );
  await userEvent.click(screen.getByRole("button", { name: "Share" }));
  expect(operation).toHaveBeenCalledWith("share", { title: "Transfer Confirmation", text: expect.stringContaining("Payee: Ravi Menon") });
  expect(screen.queryByRole("button", { name: "Print" })).toBeNull();
});
