import { createService } from "@/base-models/service-base";
import { publicModel } from "./public-model";

/** The public page as the authentication service serves it: with services of its own, which need no request tokens. */
export const pernAuthModel: typeof publicModel = {
  ...publicModel,
  init: () =>
    createService({
      nonceEnabled: false,
      apiCatalog: {
        base: { contextRoot: "pern-auth/ext", defaultVersion: "v1" },
        extended: { contextRoot: "pern-auth", defaultVersion: "v1" },
      },
    }),
};
