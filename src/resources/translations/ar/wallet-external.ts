/*
 * Builds the Arabic texts for paying through a gateway, with methods keyed by code; OWN shows the
 * name of the bank passed in.
 */
import type { bank } from "@/resources/bank";

export const translations = ({ name }: typeof bank) => ({
  gateway: {
    paymentMethod: "طريقة الدفع",
    methods: { CC: "بطاقة ائتمان", DC: "بطاقة الخصم", NB: "الخدمات المصرفية عبر الإنترنت", AGG: "مجمّع المدفوعات", OWN: `${name}` },
    paymentDescription: "وصف الدفعة",
    paymentAmount: "مبلغ الدفعة",
    account: "الدفع من",
    outside: "تُدخل التفاصيل في صفحة بوابة الدفع نفسها.",
    makePayment: "إجراء الدفع",
  },
});
