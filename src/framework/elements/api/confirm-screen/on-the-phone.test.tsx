/*
 * Renders the confirm screen as if in the Android app, clicks the share button and compares what
 * reaches the platform's `share` behaviour with the content of the page. The device and platform
 * modules are replaced only in part, so the rest of them works as usual.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import type { Answer } from "@/base-models/request";
import { Component, provide } from "@/framework/component";
import { show } from "@/test/show";
import { PageSection } from "../display/page-section";
import { PrintButton } from "../display/print-button";
import { Rows } from "../display/rows";
import { Table } from "../display/table";
import confirmScreen from "./confirm-screen.screen";

/**
 * Vitest moves `vi.mock` above the imports, so the function used in its factories has to be
 * created just as early.
 */
const operation = vi.hoisted(() => vi.fn());
vi.mock("@/base-models/device", async (original) => ({ ...(await original<object>()), shellDevice: "ANDROID" }));
vi.mock("@/base-models/platform", async (original) => ({
  ...(await original<object>()),
  getInstance: async () => ({ callBehaviour: operation }),
}));

test("in the phone's app, a payment is shared by the phone itself, and there is no button for printing", async () => {
  provide("confirm-screen", "base", confirmScreen);
  const params = {
    transactionResponse: Object.assign({}, { getResponseStatus: () => 200, getResponseHeader: () => null }) as Answer,
    transactionName: "Transfer",
    confirmScreenDetails: [{ heading: "To" }, { label: "Payee", value: "Ravi Menon" }],
    details: (
      <PageSection heading="Goods">
        <Table
          label="Goods"
          rows={[{ name: "Cotton", bales: 12 }, { name: "Jute" }]}
          columns={[
            { key: "name", label: "Name" },
            { key: "bales", label: "Bales\n(pressed)" },
          ]}
        />
        <Rows rows={[{ label: "Port", value: "Chennai" }]} />
      </PageSection>
    ),
  };
  // The separate print button shows that it hides itself in the app, whatever the confirm screen
  // chooses to offer.
  show(
    <>
      <Component name="confirm-screen" family="base" params={params} />
      <PrintButton>Print</PrintButton>
    </>,
  );
  await userEvent.click(screen.getByRole("button", { name: "Share" }));
  // Jute has no bales, so that cell is left out along with its label, and the line break in the
  // column's label becomes a space.
  const text = "Status: Completed\nTo\nPayee: Ravi Menon\nGoods\nName: Cotton, Bales (pressed): 12\nName: Jute\nPort: Chennai";
  expect(operation).toHaveBeenCalledWith("share", { title: "Transfer Confirmation", text });
  expect(screen.queryByRole("button", { name: "Print" })).toBeNull();
});
