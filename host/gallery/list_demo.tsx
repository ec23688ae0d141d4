import { ToastErrorException } from "../../src/http/base_response";
import { UKBaseItemAdapter } from "../../src/kit/list/item_adapter";
import { UKListView } from "../../src/kit/list/list_view";
import { type ListPage, UKListViewProvider } from "../../src/kit/list/list_view_provider";
import { UKNavigationBar } from "../../src/kit/navigation_bar";

class DemoRow extends UKBaseItemAdapter {
  constructor(readonly number: number) {
    super();
  }

  protected override createChildWidget() {
    return (
      <div
        style={{
          margin: "8px",
          padding: "16px",
          background: "white",
          borderRadius: "12px",
          height: `${40 + (this.number % 5) * 12}px`,
        }}
      >
        第 {this.number} 行
      </div>
    );
  }
}

class DemoProvider extends UKListViewProvider<DemoRow> {
  failures = 0;

  protected override async onRequest(): Promise<ListPage<DemoRow>> {
    await new Promise((resolve) => setTimeout(resolve, 300));
    if (!navigator.onLine) throw new ToastErrorException("网络不给力");
    const first = (this.pageNum - 1) * this.pageSize;
    return {
      items: Array.from({ length: this.pageSize }, (_, index) => new DemoRow(first + index + 1)),
      isEnd: this.pageNum === 100,
    };
  }
}

/** A long list: its states, its footers, its speed. */
export function ListDemo() {
  return (
    <UKListView
      create={() => new DemoProvider()}
      frame={(content) => (
        <div style={{ display: "flex", flexDirection: "column", height: "100%", background: "var(--page-background)" }}>
          <UKNavigationBar title="列表" />
          <div style={{ flex: 1, minHeight: 0 }}>{content}</div>
        </div>
      )}
    />
  );
}
