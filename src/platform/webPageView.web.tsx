import { useEffect, useEffectEvent, useId, useRef } from 'react';
import { element } from './element.web';
import { handleWebViewUrl } from './handleWebViewUrl';
import type { WebPageViewProps } from './webPageView.types';

const post = (address: string, fields: string, target: string) => {
  const form = element('form', { display: 'none' });
  Object.assign(form, { action: address, method: 'post', target });
  for (const [name, value] of new URLSearchParams(fields)) {
    const input = element('input', {});
    Object.assign(input, { type: 'hidden', name, value });
    form.append(input);
  }
  document.body.append(form);
  form.submit();
  form.remove();
};

const statusOf = (page: Window) => {
  const [entry] = page.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return entry?.responseStatus ?? 200;
};

/**
 * Browsers only let the app see addresses and errors of pages from its own origin, such as the stand-in's. From other
 * pages, only messages arrive.
 */
export const WebPageView = (props: WebPageViewProps) => {
  const { address, form } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const name = useId();

  const onMessage = useEffectEvent(({ source, data }: MessageEvent<unknown>) => {
    if (source === frame.current?.contentWindow && typeof data === 'string') props.onMessage(data);
  });
  useEffect(() => {
    const listener = (event: MessageEvent<unknown>) => onMessage(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  useEffect(() => {
    if (form !== undefined) post(address, form, name);
    else if (frame.current) frame.current.src = address;
  }, [address, form, name]);

  const onLoad = () => {
    const page = frame.current?.contentWindow;
    if (!page) return;
    try {
      if (page.location.href === 'about:blank') return;
      props.onAddress(page.location.href);
      if (statusOf(page) >= 400) props.onHttpError();
      page.document.addEventListener('click', (event) => {
        const link = (event.target as HTMLElement).closest('a');
        if (link && !handleWebViewUrl(link.href)) event.preventDefault();
      });
    } catch {
      // The app can't access this page. If it should be one of our own, the browser is showing its error page instead.
      if (new URL(address, window.location.href).origin === window.location.origin) props.onLoadError();
    }
  };

  return (
    <iframe
      ref={frame}
      name={name}
      title="Payment page"
      onLoad={onLoad}
      style={{ flex: 1, width: '100%', height: '100%', border: 'none' }}
    />
  );
};
