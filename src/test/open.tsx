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

/** Opens the newest request, or with `before` an older one, as its approver or another user. */
export function openNewestRequest(as = "approver", before = 0): Promise<DashboardModel> {
  cleanup();
  return open("transaction-detail", { as, params: { transactionId: transactions[before]!.transactionId } });
}

/** Chooses the option that contains a text, once the list has loaded. */
export async function choose(label: string | RegExp, option: string | RegExp): Promise<void> {
  const box = await screen.findByRole("combobox", { name: label });
  await waitFor(() => userEvent.click(box));
  await userEvent.click(await screen.findByRole("option", { name: typeof option === "string" ? new RegExp(option) : option }));
}

export const press = async (name: string | RegExp): Promise<void> => userEvent.click(await screen.findByRole("button", { name }));

/** Answers a question by the button with this name. The button that has led to the question often has the same name. */
export const agree = async (name: string): Promise<void> =>
  userEvent.click(within(await screen.findByRole("dialog")).getByRole("button", { name }));

/** Chooses from a row's menu: `menu("Water", "Edit")`. A pattern matches the name of the menu's button itself. */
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

/** Picks a radio button. If several groups have the same one, `group` names the right group. */
export async function pick(name: string | RegExp, group?: string | RegExp): Promise<void> {
  const place = group ? within(await screen.findByRole("radiogroup", { name: group })) : screen;
  await userEvent.click(await place.findByRole("radio", { name }));
}

/** Returns the value that `Rows` or `ReadOnly` shows next to a label, with normal spaces in its amounts. */
export async function beside(label: string | RegExp): Promise<string> {
  const { nextElementSibling } = await screen.findByText(label, { selector: "dt, [role=group] > div" });
  return nextElementSibling!.textContent!.replaceAll("\u00a0", " ");
}

/** Sends the newest request back as its approver, and opens its form again as its maker. */
export async function sentBack(maker: string, approver: string): Promise<void> {
  await openNewestRequest(approver);
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  expect(screen.getByText("Modification Requested")).toBeVisible();
  expect(screen.queryByText("Pending Approval")).toBeNull();
  await openNewestRequest(maker);
  await press("Edit");
}

/** Sends the one-time code that the bank has just asked for. */
export async function giveCode(): Promise<void> {
  await waitFor(() => expect(authViewModel.get()).toBeDefined());
  const { challenge, submit2fa } = authViewModel.get()!;
  await submit2fa({ otp: codes.find(({ reference }) => reference === challenge.referenceNo)!.code, referenceNo: challenge.referenceNo });
}

/** Replaces the text in a field. */
export async function enter(label: string, text: string): Promise<void> {
  const box = await screen.findByRole("textbox", { name: label });
  await userEvent.clear(box);
  await userEvent.type(box, text);
}

/** Finds the row of a table that contains this text. */
export const rowOf = (text: string | RegExp): Promise<HTMLElement> =>
  screen.findByRole("row", { name: typeof text === "string" ? (name) => name.includes(text) : text });

/** Adds to the text in a field. Also finds password fields, which have no role by which `enter` could find them. */
export const type = async (label: string | RegExp, text: string): Promise<void> =>
  userEvent.type(await screen.findByLabelText(label), text);
