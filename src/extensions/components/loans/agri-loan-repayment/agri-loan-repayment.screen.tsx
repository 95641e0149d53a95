import { repaymentScreen } from "@/components/loans/loan-repayment/loan-repayment";
import type { Repayment } from "@/components/loans/model";
import { baseService } from "@/framework/base-models/service-base";

const repay = (repayment: Repayment) => baseService.add({ url: "agriloan/repayment", version: "cz/v1", data: JSON.stringify(repayment) });

export default repaymentScreen({ loans: "agriloan/getloans", review: "review-agri-loan-repayment", send: repay });
