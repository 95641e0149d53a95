/*
 * Reads the offered modules from `alerts/subscription` and shows a card for each one that the
 * shared module list knows, under this screen's own names. No `userId` is passed to the cards, so
 * they open the alerts of the signed-in user.
 */
import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { screen, viewModel } from "@/framework/screen";
import { ModuleCards } from "../module-cards";
import type { ModuleId } from "../modules";
import { nls } from "./texts";

const fetchModules = (): Promise<{ modules: { id: ModuleId }[] }> => baseService.fetchJSON({ url: "alerts/subscription" });

const subscriptionDashboard = () =>
  viewModel({
    modules: reading(fetchModules),
  });

/** The modules that the bank offers alerts for, in its order. */
export default screen(
  subscriptionDashboard,
  (vm) => <Loaded reading={vm.modules}>{({ modules }) => <ModuleCards ids={modules.map(({ id }) => id)} names={nls.modules} />}</Loaded>,
  { heading: nls.subscription.title, reads: "modules" },
);
