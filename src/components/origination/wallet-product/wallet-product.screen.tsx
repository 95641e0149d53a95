import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import { NamedComponent } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { type ComponentParams, fromAddress, screen, viewModel } from "@/framework/screen";

async function fetchStages(): Promise<readonly string[]> {
  const { productDetails }: { productDetails: { productStages: { id: string }[] } } = await baseService.fetchJSON({
    url: "wallets/WalletOrigination",
  });
  return productDetails.productStages.map(({ id }) => id);
}

/**
 * The model of the sign-up, which its stages get as their `rootModel`. Each stage is a page of its own, so that the browser's Back and
 * Forward work.
 */
export type WalletSignUp = ReturnType<typeof walletProduct>;

const walletProduct = ({ dashboard }: ComponentParams) =>
  viewModel({
    stages: reading(fetchStages),
    entered: observable({ mobileNumber: "" }),
    /** The number to which the code was sent. */
    codeSentTo: "",
    /** True if the mobile number was changed after the code was sent. The browser's Forward can still open the next stages. */
    get isOvertaken(): boolean {
      return this.entered.mobileNumber !== this.codeSentTo;
    },
    async next(stage: string) {
      const stages = this.stages.value!;
      await dashboard.loadNamed(stages[stages.indexOf(stage) + 1]!, {}, this);
    },
  });

/** Opens a wallet. No account at the bank is needed for it. */
export default fromAddress(
  {},
  screen(
    walletProduct,
    (vm) => <Loaded reading={vm.stages}>{([first]) => <NamedComponent name={first!} family="origination" rootModel={vm} />}</Loaded>,
    { reads: "stages" },
  ),
);
