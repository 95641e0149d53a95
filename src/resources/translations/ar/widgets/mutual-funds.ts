/**
 * Returns the Arabic texts for investments in funds: reports, allocation, performance, portfolio
 * and the best and weakest funds. The keys of reports are codes, while title takes a report's name
 * through {reportLabel}. The leading asterisk in the portfolio's change text marks it as a
 * footnote, so it belongs to the wording. Dates and folio numbers are places in braces, which
 * keeps each sentence whole and its word order free.
 */
export const translations = () => ({
  "fund-reports-widget": {
    heading: "التقارير",
    title: "انقر هنا من أجل {reportLabel}",
    reports: { CGR: "تقارير الأرباح الرأسمالية", DTR: "تقارير العمليات المفصلة", DIVR: "تقارير التوزيعات" },
  },
  "investment-allocation-widget": { heading: "توزيع الاستثمارات" },
  "investment-details-widget": { heading: "حسابات الاستثمار", marketValue: "القيمة السوقية", amountInvested: "المبلغ المستثمر" },
  "mutual-funds-news": { heading: "الأخبار", list: "أخبار صناديق الاستثمار", more: "انقر هنا لمزيد من التفاصيل" },
  "performance-analysis-widget": {
    heading: "تحليل الأداء",
    account: "حساب الاستثمار",
    period: "فترة الاستثمار",
    returns: "العوائد السنوية %",
  },
  "portfolio-summary-widget": {
    heading: "ملخص المحفظة الاستثمارية",
    reports: "عرض التقارير",
    details: "تفاصيل الاستثمار",
    openAnother: "فتح حساب استثمار آخر",
    change: "* يشير إلى التغير عن القيمة السابقة",
    consolidated: "(الأرقام التالية مجمّعة لكل حسابات استثمارك)",
    asOn: "كما في {asOnDate}",
  },
  "top-bottom-funds-widget": {
    heading: "أفضل الصناديق وأضعفها",
    name: "اسم الصندوق",
    top: "الأعلى، المحفظة {folioNumber}",
    bottom: "الأدنى، المحفظة {folioNumber}",
    price: "السعر",
    change: "التغير %",
    asOn: "القيم كما في {asOnDate}",
  },
});
