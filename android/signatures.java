// What the shell uses of Android, for the compiler alone: the device has the real ones. Each type stands under the package
// named above it. Constants have no value here, so that the device's own counts.

// android
public class Manifest {
  public static class permission {
    public static String CAMERA, RECORD_AUDIO, WRITE_EXTERNAL_STORAGE;
  }
}
public class R {
  public static class drawable {
    public static int ic_media_ff, ic_media_pause, ic_media_play, ic_media_rew, ic_menu_close_clear_cancel;
  }
}

// android.app
public class Activity extends Context {
  public native void finishAndRemoveTask();
  public native Intent getIntent();
  public native SharedPreferences getPreferences(int mode);
  public native Window getWindow();
  public native WindowManager getWindowManager();
  protected native void onActivityResult(int request, int result, Intent data);
  public native void onBackPressed();
  protected native void onCreate(Bundle state);
  protected native void onDestroy();
  protected native void onNewIntent(Intent intent);
  public native void onRequestPermissionsResult(int request, String[] names, int[] results);
  public native void onWindowFocusChanged(boolean focused);
  public native void recreate();
  public native void requestPermissions(String[] names, int request);
  public native void setContentView(View view);
  public native void setIntent(Intent intent);
  public native void setRequestedOrientation(int orientation);
  public native boolean shouldShowRequestPermissionRationale(String name);
  public native void startActivityForResult(Intent intent, int request);
}
public class Notification {
  public static int VISIBILITY_PUBLIC;
  public static class Action {
    public static class Builder {
      public Builder(int icon, CharSequence title, PendingIntent intent) {}
      public native Action build();
    }
  }
  public static class Builder {
    public Builder(Context context) {}
    public Builder(Context context, String channel) {}
    public native Builder addAction(Action action);
    public native Notification build();
    public native Builder setContentIntent(PendingIntent intent);
    public native Builder setContentTitle(CharSequence title);
    public native Builder setOngoing(boolean ongoing);
    public native Builder setSmallIcon(int icon);
    public native Builder setStyle(Style style);
    public native Builder setVisibility(int visibility);
  }
  public static class MediaStyle extends Style {
    public native MediaStyle setMediaSession(MediaSession.Token token);
    public native MediaStyle setShowActionsInCompactView(int... actions);
  }
  public static class Style {}
}
public class NotificationChannel {
  public NotificationChannel(String id, CharSequence name, int importance) {}
}
public class NotificationManager {
  public static int IMPORTANCE_LOW;
  public native void createNotificationChannel(NotificationChannel channel);
}
public class PendingIntent {
  public static int FLAG_IMMUTABLE;
  public static native PendingIntent getActivity(Context context, int request, Intent intent, int flags);
  public static native PendingIntent getService(Context context, int request, Intent intent, int flags);
}
public abstract class Service extends Context {
  public static int START_NOT_STICKY;
  public abstract IBinder onBind(Intent intent);
  public native void onCreate();
  public native void onDestroy();
  public native int onStartCommand(Intent intent, int flags, int start);
  public native void startForeground(int id, Notification notification);
  public native void stopForeground(boolean removesNotification);
}

// android.content
public class ContentResolver {
  public native Uri insert(Uri table, ContentValues values);
  public native OutputStream openOutputStream(Uri place) throws FileNotFoundException;
}
public class ContentValues {
  public native void put(String name, String value);
}
public class Context {
  public native int checkSelfPermission(String name);
  public native AssetManager getAssets();
  public native ContentResolver getContentResolver();
  public native PackageManager getPackageManager();
  public native String getPackageName();
  public native <T> T getSystemService(Class<T> kind);
  public native void startActivity(Intent intent);
  public native ComponentName startForegroundService(Intent intent);
  public native ComponentName startService(Intent intent);
  public native boolean stopService(Intent intent);
}
public class ComponentName {}
public class Intent {
  public static String ACTION_VIEW;
  public Intent(String action, Uri data) {}
  public Intent(Context context, Class<?> receiver) {}
  public native String getAction();
  public native Uri getData();
  public native ComponentName resolveActivity(PackageManager packages);
  public native Intent setAction(String action);
}
public interface SharedPreferences {
  Editor edit();
  boolean getBoolean(String name, boolean otherwise);
  interface Editor {
    void apply();
    Editor putBoolean(String name, boolean value);
  }
}

// android.content.pm
public class ActivityInfo {
  public static int SCREEN_ORIENTATION_SENSOR_LANDSCAPE, SCREEN_ORIENTATION_SENSOR_PORTRAIT;
}
public class ApplicationInfo extends PackageItemInfo {}
public class PackageItemInfo {
  public Bundle metaData;
}
public abstract class PackageManager {
  public static int GET_META_DATA, PERMISSION_GRANTED;
  public abstract ApplicationInfo getApplicationInfo(String name, int flags) throws NameNotFoundException;
  public static class NameNotFoundException extends Exception {}
}

// android.content.res
public class AssetManager {
  public native InputStream open(String path) throws IOException;
}

// android.media
public class MediaMetadata {
  public static String METADATA_KEY_DURATION, METADATA_KEY_TITLE;
  public static class Builder {
    public native MediaMetadata build();
    public native Builder putLong(String name, long value);
    public native Builder putString(String name, String value);
  }
}

// android.media.session
public class MediaSession {
  public MediaSession(Context context, String tag) {}
  public native Token getSessionToken();
  public native void release();
  public native void setActive(boolean active);
  public native void setCallback(Callback callback);
  public native void setMetadata(MediaMetadata metadata);
  public native void setPlaybackState(PlaybackState state);
  public static abstract class Callback {
    public native void onFastForward();
    public native void onPause();
    public native void onPlay();
    public native void onRewind();
    public native void onSeekTo(long place);
    public native void onStop();
  }
  public static class Token {}
}
public class PlaybackState {
  public static long ACTION_FAST_FORWARD, ACTION_PAUSE, ACTION_PLAY, ACTION_REWIND, ACTION_SEEK_TO, ACTION_STOP;
  public static int STATE_PAUSED, STATE_PLAYING;
  public static class Builder {
    public native PlaybackState build();
    public native Builder setActions(long actions);
    public native Builder setState(int state, long position, float speed);
  }
}

// android.net
public abstract class Uri {
  public abstract String getEncodedAuthority();
  public abstract String getHost();
  public abstract String getPath();
  public native String getQueryParameter(String name);
  public native Set<String> getQueryParameterNames();
  public abstract String getScheme();
  public static native Uri parse(String address);
}

// android.os
public class Build {
  public static String HARDWARE, MANUFACTURER, MODEL;
  public static class VERSION {
    public static String RELEASE;
    public static int SDK_INT;
  }
}
public class BaseBundle {
  public native String getString(String name);
}
public class Bundle extends BaseBundle {}
public interface IBinder {}

// android.provider
public class MediaStore {
  public static class Images {
    public static class Media {
      public static Uri EXTERNAL_CONTENT_URI;
    }
  }
}
public class Settings {
  public static String ACTION_APPLICATION_DETAILS_SETTINGS;
}

// android.speech.tts
public class TextToSpeech {
  public static int LANG_AVAILABLE, QUEUE_FLUSH, SUCCESS;
  public TextToSpeech(Context context, OnInitListener listener) {}
  public native int setLanguage(java.util.Locale language);
  public native int setOnUtteranceProgressListener(UtteranceProgressListener listener);
  public native int setPitch(float pitch);
  public native int setSpeechRate(float rate);
  public native void shutdown();
  public native int speak(CharSequence text, int mode, Bundle settings, String id);
  public native int stop();
  public interface OnInitListener {
    void onInit(int status);
  }
}
public abstract class UtteranceProgressListener {
  public abstract void onDone(String id);
  public abstract void onError(String id);
  public abstract void onStart(String id);
  public native void onStop(String id, boolean interrupted);
}

// android.util
public class Base64 {
  public static int DEFAULT;
  public static native byte[] decode(String text, int flags);
}

// android.view
public class Display {
  public native Mode getMode();
  public native Mode[] getSupportedModes();
  public static class Mode {
    public native int getModeId();
    public native int getPhysicalHeight();
    public native int getPhysicalWidth();
    public native float getRefreshRate();
  }
}
public class View {
  public static int SYSTEM_UI_FLAG_FULLSCREEN, SYSTEM_UI_FLAG_HIDE_NAVIGATION, SYSTEM_UI_FLAG_IMMERSIVE_STICKY;
  public static int SYSTEM_UI_FLAG_LAYOUT_FULLSCREEN, SYSTEM_UI_FLAG_LAYOUT_HIDE_NAVIGATION, SYSTEM_UI_FLAG_LAYOUT_STABLE;
  public native boolean post(Runnable work);
  public native void setBackgroundColor(int color);
  public native void setKeepScreenOn(boolean on);
  public native void setSystemUiVisibility(int flags);
}
public abstract class Window {
  public native WindowManager.LayoutParams getAttributes();
  public abstract View getDecorView();
  public native void setAttributes(WindowManager.LayoutParams attributes);
}
public interface WindowManager {
  Display getDefaultDisplay();
  class LayoutParams {
    public int preferredDisplayModeId;
  }
}

// android.webkit
public class JsPromptResult extends JsResult {
  public native void confirm(String answer);
}
public class JsResult {}
public abstract class PermissionRequest {
  public static String RESOURCE_AUDIO_CAPTURE, RESOURCE_VIDEO_CAPTURE;
  public abstract void deny();
  public abstract Uri getOrigin();
  public abstract String[] getResources();
  public abstract void grant(String[] resources);
}
public class RenderProcessGoneDetail {}
public interface ValueCallback<T> {
  void onReceiveValue(T value);
}
public class WebChromeClient {
  public native boolean onJsPrompt(WebView view, String from, String message, String value, JsPromptResult result);
  public native void onPermissionRequest(PermissionRequest request);
  public native boolean onShowFileChooser(WebView view, ValueCallback<Uri[]> chosen, FileChooserParams wanted);
  public abstract static class FileChooserParams {
    public abstract Intent createIntent();
    public static native Uri[] parseResult(int result, Intent data);
  }
}
public interface WebResourceRequest {
  String getMethod();
  Map<String, String> getRequestHeaders();
  Uri getUrl();
  boolean isForMainFrame();
}
public class WebResourceResponse {
  public WebResourceResponse(
      String kind, String letters, int status, String reason, Map<String, String> headers, InputStream content) {}
}
public abstract class WebSettings {
  public native void setDomStorageEnabled(boolean on);
  public native void setJavaScriptEnabled(boolean on);
  public native void setMediaPlaybackRequiresUserGesture(boolean required);
  public native void setTextZoom(int percent);
}
public class WebView extends View {
  public WebView(Context context) {}
  public native boolean canGoBack();
  public native void destroy();
  public native void evaluateJavascript(String script, ValueCallback<String> then);
  public native WebSettings getSettings();
  public native void goBack();
  public native void loadUrl(String address);
  public native void setWebChromeClient(WebChromeClient client);
  public native void setWebViewClient(WebViewClient client);
}
public class WebViewClient {
  public native boolean onRenderProcessGone(WebView view, RenderProcessGoneDetail detail);
  public native WebResourceResponse shouldInterceptRequest(WebView view, WebResourceRequest request);
  public native boolean shouldOverrideUrlLoading(WebView view, WebResourceRequest request);
}

// org.json
public class JSONArray {
  public JSONArray() {}
  public JSONArray(String text) throws JSONException {}
  public native boolean getBoolean(int index) throws JSONException;
  public native int getInt(int index) throws JSONException;
  public native JSONObject getJSONObject(int index) throws JSONException;
  public native String getString(int index) throws JSONException;
  public native JSONObject optJSONObject(int index);
  public native JSONArray put(Object value);
}
public class JSONException extends Exception {
  public JSONException(String message) {}
}
public class JSONObject {
  public static Object NULL;
  public native boolean optBoolean(String name);
  public native double optDouble(String name, double otherwise);
  public native String optString(String name);
  public native String optString(String name, String otherwise);
  public native JSONObject put(String name, Object value) throws JSONException;
  public native JSONObject put(String name, boolean value) throws JSONException;
  public native JSONObject put(String name, double value) throws JSONException;
  public native JSONObject put(String name, int value) throws JSONException;
}
