/*
 * Shows the product's version and build in a dialog. When it opens, the view model reads the
 * version first and then the build number, and sets both at once, so the rows have no values until
 * both reads have ended.
 */
import { baseService } from "@/base-models/service-base";
import { Modal } from "@/framework/elements/api/display/modal";
import { Rows } from "@/framework/elements/api/display/rows";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "./texts";

interface About {
  version: string;
  servicePack: string;
}

const about = () =>
  viewModel({
    about: null as (About & { buildnum?: string }) | null,
    // If the version can't be read, this rejects before the build number is requested, and `about`
    // stays null.
    async opened() {
      const about = await baseService.fetchJSON<About>({ url: "../about" });
      // The build number is optional. `fetch` rejects only if there is no answer, so an error
      // status such as 404 needs its own check; both cases give undefined and the version still
      // appears.
      const buildnum = await fetch("buildnum").then(
        (answer) => (answer.ok ? answer.text() : undefined),
        () => undefined,
      );
      this.about = { ...about, buildnum: buildnum?.trim() };
    },
  });

export default screen(about, (vm, dashboard) => (
  <Modal title={nls.header} onClose={dashboard.resetModalComponent}>
    <p>
      {nls.productName} {nls.productShortName}
    </p>
    <Rows
      rows={[
        { label: nls.version, value: vm.about?.version },
        { label: nls.servicePack, value: vm.about?.servicePack },
        { label: nls.build, value: vm.about?.buildnum },
        { label: nls.poweredBy, value: nls.poweredByValue },
      ]}
    />
    <small>{nls.copyright}</small>
  </Modal>
));
