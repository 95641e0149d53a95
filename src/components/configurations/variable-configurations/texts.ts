import { bundle } from "@/framework/nls";

export const nls = bundle("variable-configuration", { environmentId: "Environment Id", propertyComments: "Property Comments" });
