import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

/** Has the bank reckon: the app itself never does. */
export const calculate = <Result extends object>(resource: string, request: object): Promise<Answer<Result>> =>
  baseService.add({ url: `calculators/${resource}`, data: JSON.stringify(request), selfLoader: true });
