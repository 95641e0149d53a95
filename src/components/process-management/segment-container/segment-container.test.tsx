import { inr } from "@sandbox/data/amounts";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { FailedCall } from "@/base-models/request";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { type Application, segment } from "@/framework/elements/api/forms/segment";
import { type Screen, screen as screenWith } from "@/framework/screen";
import { bank } from "@/test/bank";
import { enter, open, press, tick } from "@/test/open";

type Payload = Record<string, string>;

/** Details that the bank requires in every application for a facility. */
const facilityDetailsModel = {
  facilityDescription: "Looms",
  facilityDetailsList: [{ facilityType: "TRL", facilityAmount: inr(100), tenure: { years: 1 }, facilityDetailsList: [] }],
};

/** Creates a segment with one field. */
const asking = (label: string, successHandler?: () => Promise<unknown>) =>
  segment(
    ({ rootModel }: { rootModel: Application<Payload> }) => {
      const { payload } = rootModel.productData;
      payload[label] ??= "";
      return { payload, successHandler };
    },
    {
      fields: ({ payload }) => <TextField label={label} required {...field(payload, label)} />,
      rows: ({ payload }) => [{ label, value: payload[label] }],
    },
  );

const upload = vi.fn(async () => {});

const components: Record<string, Screen> = {
  purpose: asking("Purpose"),
  "tervask-ds-collaterals": asking("Pledge", upload),
  "facility-origination-confirm": screenWith(
    ({ params }: { params: { data: { midOfficeRefNo: string } } }) => params,
    ({ data }) => `Received as ${data.midOfficeRefNo}`,
  ),
};
vi.mock("@/framework/registry", async (original) => {
  const registry = await original<typeof import("@/framework/registry")>();
  const findComponent: typeof registry.findComponent = (name, ...rest) => {
    const component = components[name];
    return component
      ? { name, family: "credit-facility", folder: name, element: true, markets: {}, base: async () => ({ default: component }) }
      : registry.findComponent(name, ...rest);
  };
  return { ...registry, findComponent };
});

const dataSegments = ["purpose", "tervask-ds-collaterals"];

test("an application is filled in by segments, saved as a draft, reviewed and sent", async () => {
  const dashboard = await open("segment-container", {
    as: "founder",
    params: { productId: "facility", dataSegments, payload: { facilityDetailsModel }, data: {} },
  });
  await press("Next");
  expect(await screen.findByText("Please fill in this field.")).toBeVisible();
  expect(dashboard.beforeBack?.()).toBeUndefined();
  await enter("Purpose", "A new loom");
  expect(dashboard.beforeBack?.()).toMatch(/all changes made will be lost/);
  await press("Next");

  await enter("Pledge", "The old one");
  await press("Save as Draft");
  await press("Save");
  expect(bank.sent("POST processManagement")).toEqual([]);
  await enter("Name of the draft", "Loom");
  await press("Save");
  expect(await screen.findByText("Your Credit Facility application has been saved successfully!")).toBeVisible();
  expect(dashboard.beforeBack?.()).toBeUndefined();
  await userEvent.keyboard("{Escape}");
  const payload = { facilityDetailsModel, Purpose: "A new loom", Pledge: "The old one" };
  expect(bank.sent("POST processManagement")).toEqual([
    { draftName: "Loom", moduleId: "QZCFPM", type: "NEW_FACILITY", payload: { json: payload } },
  ]);

  upload.mockRejectedValueOnce(new FailedCall(500));
  await press("Save and Review");
  await waitFor(() => expect(upload).toHaveBeenCalledOnce());
  expect(screen.getByLabelText("Pledge")).toBeVisible();
  await press("Save and Review");
  expect(await screen.findByText("A new loom")).toBeVisible();
  await press("Edit: Collaterals");
  await enter("Pledge", "Land");
  await press("Save and Review");

  await press("Proceed");
  expect(await screen.findByText("Please accept the terms and conditions")).toBeVisible();
  await tick(/I accept/);
  await press("Proceed");
  expect(await screen.findByText(/Received as \d+/)).toBeVisible();
  expect(bank.sent("POST ext/v1/credit-facility/applications")).toEqual([{ ...payload, Pledge: "Land" }]);
});

test("the segments of a draft can be opened in any order, and it can be submitted even if the draft can't be deleted", async () => {
  const payload = { facilityDetailsModel, Purpose: "A new loom", Pledge: "Land" };
  const params = { productId: "facility", dataSegments, payload, data: { id: "0000000000" } };
  await open("segment-container", { as: "founder", params });
  await press(/Collaterals/);
  expect(await screen.findByLabelText("Pledge")).toHaveValue("Land");
  await press("Next");
  expect(await screen.findByLabelText("Purpose")).toHaveValue("A new loom");
  await press("Save and Review");
  await tick(/I accept/);
  await press("Proceed");
  expect(await screen.findByText(/Received as/)).toBeVisible();
  expect(bank.sent("DELETE processManagement/0000000000")).toHaveLength(1);
});

test("a draft that another user has deleted is saved as a new one", async () => {
  const params = { productId: "facility", dataSegments, payload: { Purpose: "A new loom" }, data: { id: "0000000000", draftName: "Loom" } };
  await open("segment-container", { as: "founder", params });
  await press("Save as Draft");
  await press("Save");
  expect(await screen.findByText("Your Credit Facility application has been saved successfully!")).toBeVisible();
  await userEvent.keyboard("{Escape}");
  expect(bank.sent("POST processManagement").at(-1)).not.toHaveProperty("refId");
});
