/*
 * Arabic texts for the about box, the cancel confirmation and screens that aren't available yet.
 */
import type { bank } from "@/resources/bank";

export const translations = ({ name }: typeof bank) => ({
  about: {
    header: "حول التطبيق",
    productName: "Corvanta",
    version: "الإصدار",
    servicePack: "حزمة الخدمة",
    poweredBy: "مشغّل بواسطة",
    poweredByValue: "Veltrane",
    build: "رقم البناء",
    copyright: `حقوق النشر © ${name}. جميع الحقوق محفوظة.`,
  },
  "confirm-dialog": { dialogHeader: "تحذير", dialogMsg: "هل تريد بالتأكيد إلغاء العملية؟", yes: "نعم", no: "لا" },
  "not-available": {
    heading: "غير متاح بعد",
    text: '"{name}" غير متاح هنا بعد. يمكن لفرعك مساعدتك في ذلك حاليًا.',
    unnamed: "هذه الشاشة غير متاحة هنا بعد. يمكن لفرعك مساعدتك في ذلك حاليًا.",
    search: "البحث عن شيء آخر",
  },
});
