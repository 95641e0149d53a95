import { createService } from "@/framework/base-models/service-base";
import { configuration } from "@/framework/constants/constants";
import type { PageModel } from "./generic-view-model";

/** The separate authentication pages. They know no user yet, and have services of their own that need no request tokens. */
export const pernAuthModel: PageModel = {
  init() {
    configuration.componentAccessControlEnabled = false;
    createService({
      nonceEnabled: false,
      apiCatalog: {
        base: { contextRoot: "pern-auth/ext", defaultVersion: "v1" },
        extended: { contextRoot: "pern-auth", defaultVersion: "v1" },
      },
    });
  },
  perform: async () => ({
    userData: {},
    currentModule: { moduleName: "" },
    menuNavigationAvailable: false,
    config: {},
    localCurrency: "",
    segment: "",
    authorizedUIComponents: null,
    authorizedModules: [],
    dashboards: {},
    homes: {},
    role: "",
  }),
  fetchModules: async () => ({}),
};
