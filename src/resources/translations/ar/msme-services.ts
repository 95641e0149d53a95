/**
 * Describes banking services for small businesses in Arabic. Each service has a title at the top
 * level and a one-line explanation under the same key in about, so a service is added or removed
 * in both places. The ₹ 50,000 ceiling for shishuMudra is part of the sentence and changes only by
 * editing it.
 */
export const translations = () => ({
  msmeServices: {
    header: "خدمات MSME",
    shishuMudra: "طلب قرض Shishu Mudra",
    workingCapital: "طلب حد رأس مال عامل",
    termLoan: "طلب قرض لأجل",
    bankGuarantee: "طلب خطاب ضمان مصرفي",
    letterOfCredit: "طلب اعتماد مستندي",
    packingCredit: "طلب ائتمان تعبئة الصادرات",
    gem: "بوابة GeM",
    about: {
      shishuMudra: "قرض يصل إلى ₹ 50,000 لنشاط تجاري بدأ للتو.",
      workingCapital: "أموال للمخزون والفواتير حتى يدفع عملاؤك.",
      termLoan: "أموال للآلات أو المركبات أو المباني، تُسدَّد على مدى سنوات.",
      bankGuarantee: "يضمن البنك نشاطك التجاري لدى شركائه.",
      letterOfCredit: "يدفع البنك لمورّدك مقابل مستندات البضاعة.",
      packingCredit: "أموال لصنع البضائع المصدّرة وتعبئتها.",
      gem: "بِع للجهات الحكومية في سوقها الخاصة.",
    },
  },
});
