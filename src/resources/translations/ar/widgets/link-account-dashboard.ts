/*
 * Builds the Arabic texts for finances across banks and for net worth. Labels are keyed by account
 * codes such as CSA and LON, and myBankName is the name passed in by the caller.
 */
import type { bank } from "@/resources/bank";

/**
 * The subHeaders exist only for LON, TRD and CCA, so a reader must allow for codes without one. In
 * accounts, 0, 1 and 2 are put in words; 3 takes few, 11 many and 100 other.
 */
export const translations = ({ name }: typeof bank) => ({
  "ext-financial-summary": {
    labels: {
      myAccounts: "الحسابات",
      myBankName: name,
      accounts: { zero: "لا حسابات", one: "حساب واحد", two: "حسابان", few: "{count} حسابات", many: "{count} حسابًا", other: "{count} حساب" },
      CSA: "الحسابات الجارية والتوفير",
      LON: "القروض",
      TRD: "الودائع لأجل",
      RD: "الودائع الدورية",
      CCA: "بطاقة ائتمان",
      netBalance: "صافي الرصيد",
      accountNo: "رقم الحساب",
      bank: "البنك",
      noAccounts: "لا توجد حسابات نشطة، تواصل مع الفرع / خدمة العملاء لمزيد من المعلومات",
    },
    subHeaders: {
      LON: "قدّم طلبك عبر الإنترنت واحصل على موافقة فورية!",
      TRD: "اكسب عائدًا على ودائعك. افتح وديعة فورًا!",
      CCA: "ليس لديك أي بطاقات ائتمان!",
    },
  },
  "net-worth-graph": {
    myNetworth: "صافي ثروتي",
    netAssetValue: "صافي الأصول",
    iHave: "الأصول",
    iOwe: "الالتزامات",
    labels: { CSA: "جارٍ + توفير + سحب على المكشوف", TRD: "وديعة لأجل", LON: "القروض", CCA: "بطاقة ائتمان", RD: "وديعة دورية" },
  },
});
