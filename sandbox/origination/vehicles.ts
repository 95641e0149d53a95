import { enumeration } from "../server/lookup";
import { get } from "../server/resource";
import { ofSubmission } from "./data/submissions";
import { makes, modelsOf, policy, registered, vehicleTypes } from "./data/vehicles";

/** Vehicles that the bank lends for: types, models, limits and used ones. */
export default [
  enumeration("vehicleMake", makes),
  ofSubmission([
    get("submissions/{submissionId}/vehicleSubTypes", { vehicleSubTypes: vehicleTypes }),
    get("submissions/{submissionId}/vehicleModels", ({ query }) => ({
      vehicleModels: modelsOf(query.get("vehicleSubType"), query.get("vehicleMakeType")),
    })),
    get("submissions/{submissionId}/vehiclePolicy", policy),
    get("submissions/{submissionId}/vehicles", ({ query }) => ({
      lookupVehicles: registered().filter(
        ({ vehicleIdentificationNum }) => vehicleIdentificationNum === query.get("vehicleIdentificationNum"),
      ),
    })),
  ]),
];
