import { waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { localCurrency } from "@/base-models/money";
import { createDashboard } from "@/framework/elements/core/dashboard/dashboard";
import { signIn, tell } from "@/test/bank";
import { publicModel } from "./public-model";

test.each(["?module=login", "?homeModule=registration&homeComponent=user-creation"])(
  "a visitor at %s learns the bank's currency",
  async (address) => {
    configuration.bankConfig = null;
    tell("GET bankConfiguration", () => ({ bankConfigurationDTO: { localCurrency: "KWD" } }));
    history.replaceState(null, "", `/index.html${address}`);
    signIn();
    publicModel.init();
    await createDashboard(publicModel).begin();
    await waitFor(() => expect(localCurrency()).toBe("KWD"));
  },
);
