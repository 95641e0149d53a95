/*
 * Arabic texts for account nicknames, snapshots and statement requests. The function takes the
 * bank's details as an argument and returns one section per screen, keyed by a hyphenated name.
 * The import is type-only, so it disappears at compile time and the bank's name comes solely from
 * the caller. The name is used in one place, the question whether to allow the snapshot on a
 * watch.
 */
import type { bank } from "@/resources/bank";

/**
 * The statement sections state different limits: bank-physical-statement allows a period of up to
 * 5 years, bank-statement-request up to one year. In statement-request, error5Years and
 * error1Years limit the length of the period, but error10Years limits how far the start date may
 * lie before today. A period of one month that began 11 years ago thus breaks only the last of
 * these. The texts don't enforce anything, so they must be kept in step with the checks. In
 * ddSubText, {product} and {accountType} are placeholders and must stay untranslated.
 */
export const translations = ({ name }: typeof bank) => ({
  "account-nickname": {
    searchFields: {
      labels: {
        nicknameInput: "أدخل اسمًا مختصرًا",
        netBalance: "صافي الرصيد",
        outStandingAmount: "إجمالي المبلغ المستحق",
        saveButton: "حفظ الاسم المختصر",
        edit: "تعديل الاسم المختصر",
        editText: "انقر هنا لتعديل الاسم المختصر",
        delete: "حذف الاسم المختصر",
        add: "إضافة اسم مختصر",
        addText: "انقر هنا لإضافة اسم مختصر",
      },
    },
    messages: { invalidNickname: "أدخل اسمًا مختصرًا صحيحًا" },
  },
  "account-snapshot": {
    goToDashoard: "الانتقال إلى لوحة المعلومات",
    disableQuickSnapShot: "تعطيل العرض السريع",
    successfullyDisabled: "هل تريد تعطيل العرض السريع؟",
    snapshotDisabled: "تحذير",
    CasaAccounts: "الحسابات الجارية والتوفير",
    ddSubText: "{product} | {accountType}",
    accountType: { CON: "تقليدي", ISL: "إسلامي" },
  },
  "account-snapshot-details": {
    recentTransaction: "العمليات الأخيرة",
    availableBalance: "الرصيد المتاح",
    currentBalance: "الرصيد الحالي",
  },
  "account-snapshot-registration": {
    quickSnapshot: "يتيح لك العرض السريع رؤية أهم معلومات حسابك بنقرة واحدة.",
    quickSnapshot2: 'بعد تفعيله ترى رصيد حسابك وعملياته الأخيرة بالنقر على "العرض السريع" في صفحة تسجيل الدخول.',
    quickSnapshot3: "بتفعيل العرض السريع تفوّض البنك بحفظ معرّف جهازك.",
    enableQuickSnapshot: "تفعيل العرض السريع",
    pleaseAllow: `هل تسمح لـ ${name} بتفعيل العرض السريع على الساعة؟`,
    header: "نظرة سريعة",
    information: "معلومات",
  },
  "bank-physical-statement": {
    dateNote: "ملاحظة: يمكن إصدار كشف الحساب لفترة لا تزيد على 5 سنوات (أي ألا يزيد الفرق بين تاريخ البداية وتاريخ النهاية على 5 سنوات)",
  },
  "bank-statement-request": {
    dateNote:
      "ملاحظة: يمكن إصدار كشف الحساب لفترة لا تزيد على سنة واحدة (أي ألا يزيد الفرق بين تاريخ البداية وتاريخ النهاية على سنة واحدة)",
    statementHistorical: "طلب كشف حساب قديم",
    statementPhysical: "طلب كشف حساب",
    reviewHeaderHistorical: "طلبت كشف حساب قديمًا. راجع التفاصيل قبل التأكيد.",
    reviewHeaderPhysical: "طلبت كشف حساب. راجع التفاصيل قبل التأكيد.",
  },
  "physical-statement": {
    accountActivity: {
      Statement: "طلب كشف حساب",
      physicalStatementRequest: "سيصلك كشف الحساب على عنوانك المسجّل.",
      physicalStatementReview: "أكّد فترة كشف الحساب.",
      statement: "طلب كشف حساب",
    },
    common: { reviewHeader: "طلبت كشف حساب. راجع التفاصيل قبل التأكيد." },
  },
  "statement-request": {
    statementRequest: {
      selectAccount: "اختر رقم الحساب",
      fromDate: "من تاريخ",
      toDate: "إلى تاريخ",
      account: "رقم الحساب",
      title: "طلب كشف حساب",
      review: "مراجعة",
    },
    header: "طلب كشف حساب",
    reviewHeader: "طلبت كشف الحساب. راجع التفاصيل قبل التأكيد.",
    errorMessage: {
      errorFromGreaterThanTo: "يجب أن يسبق تاريخ البداية تاريخ النهاية",
      error5Years: "اختر فترة لا تزيد على 5 سنوات",
      error1Years: "اختر فترة لا تزيد على سنة واحدة",
      error10Years: "اختر تاريخ بداية لا يسبق اليوم بأكثر من 10 سنوات",
    },
    confirmationMsg: {
      FINAL_LEVEL_APPROVED: "اعتمدت الطلب بنجاح.",
      MID_LEVEL_APPROVED: "اعتمدت الطلب بنجاح. وهو بانتظار اعتماد آخر.",
      REJECT_BY_HOST: "رُفض طلبك.",
      REJECT: "رفضت الطلب.",
      INITIATED: "بدأ تنفيذ طلبك بنجاح.",
      AUTO_AUTH: "قُبل طلبك.",
    },
  },
});
