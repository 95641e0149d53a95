import { MantineProvider } from "@mantine/core";
import { act, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { configuration } from "@/base-models/constants/constants";
import { locateComponent } from "@/framework/component";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { PublicShell } from "@/framework/elements/core/shell/public-shell";
import { publicModel } from "@/framework/view-model/public-model";
import { bank, signIn } from "./bank";
import { press } from "./open";

/** Opens a screen on the public page, without a login. */
export async function visit(family: string, name: string, params: Record<string, string> = {}): Promise<void> {
  configuration.componentAccessControlEnabled = false;
  const { screen } = await locateComponent(name, family);
  // Opens the screen by its address, though users get there by links.
  screen.fromAddress ??= Object.fromEntries(Object.keys(params).map((key) => [key, /.*/]));
  history.replaceState(null, "", `/index.html?${new URLSearchParams({ homeModule: family, homeComponent: name, ...params })}`);
  signIn();
  publicModel.init();
  const dashboard = createDashboard(publicModel);
  await act(async () => {
    render(
      <MantineProvider env="test">
        <PublicShell dashboard={dashboard} />
      </MantineProvider>,
    );
  });
  await act(() => dashboard.begin());
}

/** Enters the code by which the bank verifies a visitor. */
export async function tellCode(): Promise<void> {
  await userEvent.type(await screen.findByLabelText(/Verification Code/), bank.codes[0]!.code);
  await press("Submit");
}
