/*
 * Builds the Arabic texts for the loan, deposit, savings, eligibility and currency calculators.
 * Each section is checked by satisfies against the texts of the component it translates, so a
 * section that doesn't fit is reported by the type check and not noticed first on the page. The
 * components all export their texts as nls, which is why each import has its own alias. Since only
 * types are imported, loading the translations doesn't load the calculators.
 */
import type { nls as calculator } from "@/components/widgets/calculators/calculator.texts";
import type { nls as forex } from "@/components/widgets/calculators/forex-calculator/texts";
import type { nls as eligibility } from "@/components/widgets/calculators/loan-eligibility-calculator/texts";
import type { nls as savings } from "@/components/widgets/calculators/savings-calculator/texts";
import type { nls as deposit } from "@/extensions/components/widgets/calculators/td-calculator/texts";
import type { Translation } from "@/resources/bundle";

/**
 * The nesting of each section follows the component's own texts: bank-calculator is flat, while
 * the others have an inner group. Places in braces must keep their names. In noOfTerms the labels
 * come before the numbers, so 30 months, given as years 2 and months 6, needs no plural forms. In
 * helpInstruction both limits are filled in, so one text serves amount, tenure and rate. The
 * savings calculator has its monthly average in one sentence with {value}, whereas the eligibility
 * calculator splits it into a label and perMonthAmount.
 */
export const translations = () => ({
  calculator: {
    calculator: {
      labels: {
        pageHeaderLoan: "حاسبة القرض",
        pageHeaderTerm: "حاسبة مدة القرض",
        calInfo: "التبديل بين حاسبة القرض وحاسبة مدة القرض",
        header: "ما مبلغ القرض الذي يمكنك الحصول عليه",
        loanHeader: "حاسبة الأقساط",
        loanAmount: "مبلغ القرض",
        tenure: "المدة",
        interestRate: "سعر الفائدة",
        installmentAmt: "مبلغ القسط",
        noOfInstallments: "عدد الأقساط",
        noOfTerms: "السنوات: {years}، الأشهر: {months}",
        tdCalcHeader: "حاسبة الوديعة لأجل",
        depositHeader: "كم تود أن تودع",
        amount: "المبلغ",
        product: "المنتج",
        totalReturns: "إجمالي العائد",
        interestEarned: "الفائدة المكتسبة",
        calculate: "احسب",
        clear: "مسح",
      },
      validate: {
        helpInstruction: "أدخل قيمة من {min} إلى {max}.",
        principleAmountError: "يرجى إدخال مبلغ القرض ضمن النطاق المحدد.",
        tenureError: "يرجى إدخال المدة ضمن النطاق المحدد.",
        interestError: "يرجى إدخال الفائدة ضمن النطاق المحدد.",
        instalmentError: "بهذا القسط ستتجاوز مدة القرض {max} سنة.",
      },
    },
  } satisfies Translation<typeof calculator>,

  "bank-calculator": {
    maturityInstruction: "تعليمات الاستحقاق",
    interestRate: "سعر الفائدة",
    maturityDate: "تاريخ الاستحقاق",
    paidOut: "يُدفع عند الاستحقاق",
    renewed: "يُجدد عند الاستحقاق",
  } satisfies Translation<typeof deposit>,

  "savings-calculator": {
    savingsCalculator: {
      title: "حاسبة التوفير",
      heading: "كم تود أن تودع",
      amount: "المبلغ",
      duration: "المدة",
      interest: "سعر الفائدة",
      reduce: "خفض سعر الفائدة",
      reduceTitle: "انقر هنا لخفض سعر الفائدة",
      increase: "رفع سعر الفائدة",
      increaseTitle: "انقر هنا لرفع سعر الفائدة",
      calculate: "احسب",
      youGetBack: "ستحصل على",
      averageInstallment: "متوسط القسط {value} شهريًا",
      moreDetails: "مزيد من التفاصيل",
      note: "* هذا الحساب للودائع التقليدية فقط.",
      interestError: "يرجى إدخال سعر الفائدة",
    },
  } satisfies Translation<typeof savings>,

  "loan-eligibility-calculator": {
    loanEligibilityCalculator: {
      pageHeader: "حاسبة الأهلية",
      header: "ما مبلغ القرض الذي يمكنك الحصول عليه؟",
      avgMonthlyIncome: "متوسط دخلك الشهري",
      avgMonthlyExpense: "متوسط مصروفاتك الشهرية",
      for: "لكم سنة",
      eligibleAmount: "المبلغ المتاح لك",
      averageInstallment: "متوسط القسط",
      perMonthAmount: "{amount} شهريًا",
      calculate: "احسب",
    },
  } satisfies Translation<typeof eligibility>,

  "forex-calculator": {
    forexCalculator: {
      forex_calculator: "حاسبة العملات",
      from: "من",
      to: "إلى",
      amount: "المبلغ",
      convert: "تحويل",
      note: "* تستند أسعار التحويل إلى السعر الوسطي لتحويل الأموال",
      currencyforeignError: "يجب اختيار عملة أجنبية",
      currencylocalError: "يجب اختيار عملة محلية",
      amountError: "يجب إدخال مبلغ",
      exchangeRateInquiry: "الاستعلام عن أسعار الصرف",
      clickHereForExchange: "انقر هنا لعرض سعر الصرف",
      foreign_placeHolder: "العملة الأجنبية",
      local_placeHolder: "العملة المحلية",
      calculateRate: "احسب السعر",
    },
  } satisfies Translation<typeof forex>,
});
