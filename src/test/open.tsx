import { MantineProvider } from "@mantine/core";
import { transactions } from "@sandbox/server/approval";
import { codes } from "@sandbox/server/factor";
import { act, cleanup, render, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect } from "vitest";
import { authViewModel } from "@/base-models/second-factor";
import { Dashboard } from "@/framework/component";
import { Content } from "@/framework/elements/core/dashboard/content";
import { createDashboard, type DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { MessageBox } from "@/framework/elements/core/message-box/message-box";
import { Heading } from "@/framework/elements/core/shell/heading";
import { mainModel } from "@/framework/view-model/main-model";
import { signIn } from "./bank";

/** Signs a sample user in and opens a screen as the menu does, with the dashboard around it. */
export async function open(name: string, { as = "retail", params = {} }: { as?: string; params?: object } = {}): Promise<DashboardModel> {
  signIn(as);
  const dashboard = createDashboard(mainModel);
  await act(() => dashboard.begin());
  await act(async () => {
    render(
      <MantineProvider env="test">
        <Dashboard value={dashboard}>
          <MessageBox />
          <Content dashboard={dashboard}>
            <Heading dashboard={dashboard} />
          </Content>
        </Dashboard>
      </MantineProvider>,
    );
  });
  await act(() => dashboard.loadNamed(name, params));
  return dashboard;
}

/** Opens the newest request that waits, as its approver, or one of those before it. */
export function openNewestRequest(as = "approver", before = 0): Promise<DashboardModel> {
  cleanup();
  return open("transaction-detail", { as, params: { transactionId: transactions[before]!.transactionId } });
}

/** Chooses the option that holds a text, once the list has come. */
export async function choose(label: string | RegExp, option: string | RegExp): Promise<void> {
  const box = await screen.findByRole("combobox", { name: label });
  await waitFor(() => userEvent.click(box));
  await userEvent.click(await screen.findByRole("option", { name: typeof option === "string" ? new RegExp(option) : option }));
}

export const press = async (name: string | RegExp): Promise<void> => userEvent.click(await screen.findByRole("button", { name }));

/** Answers a question by the button of this name: the one that has led to the question often has the same. */
export const agree = async (name: string): Promise<void> =>
  userEvent.click(within(await screen.findByRole("dialog")).getByRole("button", { name }));

/** Chooses from a row's menu: `menu("Water", "Edit")`. A pattern names the button of another menu, or of the only one. */
export async function menu(of: string | RegExp, entry: string | RegExp): Promise<void> {
  await press(typeof of === "string" ? `Actions for ${of}` : of);
  await userEvent.click(await screen.findByRole("menuitem", { name: entry }));
}

/** Ticks a checkbox, or unticks it. */
export const tick = async (name: string | RegExp): Promise<void> => userEvent.click(await screen.findByRole("checkbox", { name }));

/** Turns a switch on or off. */
export const flip = async (name: string | RegExp): Promise<void> => userEvent.click(await screen.findByRole("switch", { name }));

export const openTab = async (name: string | RegExp): Promise<void> => userEvent.click(await screen.findByRole("tab", { name }));

/** Presses the form's "Back", not the page's. */
export const back = async (): Promise<void> => userEvent.click((await screen.findAllByRole("button", { name: "Back" })).at(-1)!);

/** Picks a radio button, where several groups have the same one in that of this name. */
export async function pick(name: string | RegExp, group?: string | RegExp): Promise<void> {
  const place = group ? within(await screen.findByRole("radiogroup", { name: group })) : screen;
  await userEvent.click(await place.findByRole("radio", { name }));
}

/** The value that `Rows` or `ReadOnly` shows beside a label, with plain spaces in its amounts. */
export async function beside(label: string | RegExp): Promise<string> {
  const { nextElementSibling } = await screen.findByText(label, { selector: "dt, [role=group] > div" });
  return nextElementSibling!.textContent!.replaceAll("\u00a0", " ");
}

/** Has the newest request sent back, and opens its form again as its maker. */
export async function sentBack(maker: string, approver: string): Promise<void> {
  await openNewestRequest(approver);
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  expect(screen.getByText("Modification Requested")).toBeVisible();
  expect(screen.queryByText("Pending Approval")).toBeNull();
  await openNewestRequest(maker);
  await press("Edit");
}

/** Gives the one-time code that the bank has just asked for. */
export async function giveCode(): Promise<void> {
  await waitFor(() => expect(authViewModel.get()).toBeDefined());
  const { challenge, submit2fa } = authViewModel.get()!;
  await submit2fa({ otp: codes.find(({ reference }) => reference === challenge.referenceNo)!.code, referenceNo: challenge.referenceNo });
}

/** Types into a field, in place of what was there. */
export async function enter(label: string, text: string): Promise<void> {
  const box = await screen.findByRole("textbox", { name: label });
  await userEvent.clear(box);
  await userEvent.type(box, text);
}

/** A table's row that has this text. */
export const rowOf = (text: string | RegExp): Promise<HTMLElement> =>
  screen.findByRole("row", { name: typeof text === "string" ? (name) => name.includes(text) : text });

/** Adds to what a field holds. One for a secret has no role by which `enter` would find it. */
export const type = async (label: string | RegExp, text: string): Promise<void> =>
  userEvent.type(await screen.findByLabelText(label), text);
